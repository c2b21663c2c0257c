namespace Lumipa.Hospital;

/// <summary>How a child treats a cat's skin.</summary>
static class SkinPlays
{
    [PlayThrough("hospital skin")]
    static void Skin(Play play)
    {
        play.Go("_skin");
        Treat(play);
        VisitPlays.Cure(play);
        play.UntilOpen(GameData.Ending);
    }

    internal static void Treat(Play play)
    {
        WipeDust(play);
        SpreadCream(play);
        FindFlea(play);
        CatchFleas(play);
        MendFur(play);
        Sew(play);
    }

    static void WipeDust(Play play)
    {
        var tissue = play.The<Tissue>();
        play.Picture("skin_1_dust");
        play.Again(() => UseUpTissue(play, tissue), () => !play.Every<SpineReactCollider>().Any(), "all dust is gone");
    }

    static void UseUpTissue(Play play, Tissue tissue)
    {
        var rub = tissue.Node.Get<Rub>()!;
        play.Press(tissue);
        play.Again(() => play.RubOn(0.5f, play.Every<SpineReactCollider>().First().Node.WorldPosition, 0.2f), () => !rub.IsOn || !play.Every<SpineReactCollider>().Any(), "the tissue is full");
        play.Release();
        play.Drag(tissue, play.The<TrashBox>());
        play.Wait(3);
    }

    static void SpreadCream(Play play)
    {
        var cream = play.The<Cream>();
        play.Press(cream);
        foreach (var sheet in play.Every<Surface>("cream spot").ToArray())
            play.Again(() => Paint(play, cream, sheet.Node.WorldPosition, new(0.6f, 0.5f)), () => sheet.Done == 1, "a sore place is covered");
        play.Picture("skin_2_cream");
        play.Release();
    }

    /// <summary>Moves the tip of what the hand holds up and down over a place.</summary>
    static void Paint(Play play, GrabObjectBase tool, Vector2 place, Vector2 reach)
    {
        var grip = Pointer.Position - tool.Node.WorldPosition;
        for (float x = -1; x <= 1; x += 0.25f)
        {
            play.Move(grip + place + reach * new Vector2(x, 1));
            play.Move(grip + place + reach * new Vector2(x, -1));
        }
    }

    static void FindFlea(Play play)
    {
        var magnifier = play.The<Magnifier>();
        play.Press(magnifier);
        float y = 3;
        play.Again(() =>
        {
            play.Move(new(-2, y));
            play.Move(new(2, y));
            y = y < -3 ? 3 : y - 0.5f;
        }, () => !magnifier.IsHeld, "the flea is found");
        play.Picture("skin_3_flea");
        play.Release();
    }

    static void CatchFleas(Play play)
    {
        var spray = play.The<FleaKiller>();
        play.Press(spray);
        play.Again(() =>
        {
            play.Wait(0.2f);
            if (play.Every<JumpingFlea>().FirstOrDefault(f => !f.Spray.IsFinished) is { } flea) play.Move(Pointer.Position + flea.Node.WorldPosition - spray.Node.Find("cloud")!.WorldPosition, 0.1f);
        }, () => play.Every<Gauge>().All(g => g.IsFull), "enough fleas are caught", 300);
        play.Picture("skin_4_fleas");
        play.Release();
    }

    static void MendFur(Play play)
    {
        Work<Razor>(play, "razor", "fur");
        var swab = play.The<GelSwab>();
        play.Press(swab);
        foreach (var wound in play.Every<HurtGel>().ToArray())
            play.Again(() =>
            {
                play.Move(Pointer.Position + wound.Node.WorldPosition - swab.Node.WorldPosition);
                play.Wait(0.6f);
                play.Move(Pointer.Position + new Vector2(0, 1));
            }, () => wound.IsFinished, "a wound has its gel");
        play.Picture("skin_6_gel");
        play.Release();
        Work<FurSpray>(play, "fur_spray", "new fur");
    }

    static void Work<T>(Play play, string name, string sheet) where T : GrabObjectBase
    {
        var held = play.The<T>();
        play.Press(held);
        var middle = play.The<HurtGel>().Node.Parent!.WorldPosition + new Vector2(0, -1.5f);
        Paint(play, held, middle, new(1.2f, 0.8f));
        play.Picture("skin_5_" + name);
        play.Again(() => Paint(play, held, middle, new(2.6f, 1.6f)), () => play.Every<Surface>(sheet).All(s => s.Done == 1), $"the {sheet} is done", 10);
        play.Release();
    }

    static void Sew(Play play)
    {
        play.The<Stitch>();
        play.Again(() =>
        {
            var stitch = play.Every<Stitch>().First(s => !s.IsDone);
            play.Drag(stitch.Ends[0], stitch.Ends[1].Node.WorldPosition);
            play.Wait(2);
        }, () => play.Every<Stitch>().All(s => s.IsDone), "the wound is sewn");
        play.Picture("skin_7_sewn");
        play.Drag(play.The<Pad>(), play.The<AttachPad>());
        play.Wait(0.5f);
        play.Drag(play.The<AttachPad>(), new Vector2(4, 0));
        play.Picture("skin_8_gauze");
    }
}
