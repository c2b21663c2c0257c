namespace Lumipa.Hospital;

/// <summary>How a child plays a visit, scene by scene.</summary>
static class VisitPlays
{
    [PlayThrough("hospital visit")]
    static void Visit(Play play)
    {
        play.Go(GameData.Intro);
        play.Wait(3);
        play.Picture("visit_0_intro");
        play.UntilOpen(GameData.ContentsSelect);
        play.Wait(4);
        play.Picture("visit_1_board");
        var chosen = Choose(play, EActivityKind.Skin);
        play.UntilOpen(GameData.Reception);
        Heal(play);
        play.Until(() => play.Every<StageIcon>().All(i => i.iconData != chosen), "the visit has left the board");
        play.Until(() => play.Every<UserInput>().Any(i => i.Interactable), "another patient can be chosen");
    }

    /// <summary>Everybody who comes with the same trouble as the last patient, one after another.</summary>
    [PlayThrough("hospital day")]
    static void Day(Play play)
    {
        var trouble = GameData.Instance.eActivityKind;
        foreach (var visit in VisitBoard.All.Where(v => v.activityKind == trouble))
        {
            GameData.Instance.SetCurrentMapData(visit);
            GameData.Instance.SetCurrentMapKind(EMapKind.Reception);
            play.Go(GameData.Reception);
            Heal(play);
        }
    }

    /// <summary>From the reception back to the board, whatever way the patient has to go.</summary>
    static void Heal(Play play)
    {
        while (Scenes.Name != GameData.ContentsSelect)
        {
            string scene = Scenes.Name;
            switch (scene)
            {
                case GameData.Reception: Reception(play); break;
                case GameData.Opening: break;      // tells itself
                case "_skin": SkinPlays.Treat(play); Cure(play); break;
                case "_teeth": TeethPlays.Treat(play); break;
                case GameData.Cure: Cure(play); break;
                case GameData.Hospitalize: Ward(play); break;
                case GameData.Ending: Ending(play); break;
                default: throw new PlayException($"VisitPlays.Heal has to learn how a child plays \"{scene}\".");
            }
            play.Until(() => Scenes.Name != scene && !ScreenEffectManager.Instance.IsChanging, $"the visit goes on after \"{scene}\"", 60);
        }
    }

    [PlayThrough("hospital cure")]
    static void CureAlone(Play play)
    {
        play.Go(GameData.Cure);
        Cure(play);
        play.UntilOpen(GameData.Ending);
        Ending(play);
    }

    [PlayThrough("hospital ward")]
    static void WardAlone(Play play)
    {
        play.Go(GameData.Hospitalize);
        Ward(play);
        play.UntilOpen(GameData.Ending);
    }

    /// <summary>The first patient of this kind on the board.</summary>
    static SIcon Choose(Play play, EActivityKind kind)
    {
        play.Until(() => play.Every<IconRowScroller>().Any(c => c.IsReady), "the board can be touched");
        var icon = play.Every<StageIcon>().First(i => i.iconData.activityKind == kind && MathF.Abs(i.Node.WorldPosition.Y) < 2);
        play.Tap(icon);
        return icon.iconData;
    }

    /// <summary>The card is let go too early once.</summary>
    static void Reception(Play play)
    {
        var card = play.The<IDCard>();
        play.Picture("visit_2_reception");
        play.Drag(card, new Vector2(0, -2));
        play.Drag(card, play.The<Scanner>());
        play.Wait(1.5f);
        play.Picture("visit_3_scan");
    }

    /// <summary>The button is let go once, the syringe too early.</summary>
    static void Ward(Play play)
    {
        play.Picture("ward_0");
        var old = play.The<EmptyLingerPack>();
        play.Until(() => old.IsReady, "the old bag can be taken");
        play.Picture("ward_1_empty");
        play.Drag(old, play.The<TrashBox>());
        var bag = play.The<LingerPack>();
        play.Until(() => bag.IsReady, "the new bag is there");
        play.Picture("ward_2_full");
        play.Drag(bag, play.The<DropTarget>("hook"));
        var button = play.The<UserInput>("button");
        play.Press(button);
        play.Wait(1.2f);
        play.Release();
        play.Picture("ward_3_oxygen");
        play.Press(button);
        play.Wait(1.7f);
        play.Picture("ward_4_oxygen");
        play.Until(() => !play.Every<UserInput>("button").Any(), "the machine is full");
        play.Release();
        play.Wait(1);
        play.Picture("ward_4_breathe");
        var syringe = play.The<EatSyringe>();
        play.Until(() => syringe.IsReady, "the syringe is there");
        play.Picture("ward_5_medicine");
        play.Drag(syringe, new Vector2(-4, 1));
        play.Drag(syringe, play.The<DropTarget>("mouth").Place);
        play.Wait(0.5f);
        play.Picture("ward_6_medicine");
        Push(play, play.The<DelayStraightMove>("plunger"), new(-3, 0));
        play.Wait(0.3f);
        play.Picture("ward_7_medicine");
        play.Wait(2);
        play.Picture("ward_8_happy");
    }

    internal static void Cure(Play play)
    {
        Push(play, play.The<DelayStraightMove>("plunger"), new(0, 3));
        play.Picture("cure_1_filled");
        var wound = play.The<WoundPoint>();
        play.Drag(play.The<Syringe>(), new Vector2(-4, 1));
        play.Drag(play.The<Syringe>(), wound.Place);
        Push(play, play.The<DelayStraightMove>("plunger"), new(-3, -2));
        play.Drag(play.The<Band>(), wound.Place);
    }

    /// <summary>Takes hold of a plunger until it has arrived.</summary>
    internal static void Push(Play play, DelayStraightMove plunger, Vector2 way)
    {
        play.Again(() =>
        {
            play.Press(plunger);
            play.Move(Pointer.Position + way, 2);
            play.Release();
        }, () => plunger.IsReached, "the plunger has arrived");
    }

    /// <summary>A dot is no signature, a wave is; a finger on the paper brings the pen along.</summary>
    internal static void Ending(Play play)
    {
        play.Tap(play.The<SignaturePen>());
        play.Press(play.The<Surface>("paper"));
        for (int i = 0; i < 4; i++) play.Move(Pointer.Position + new Vector2(0.3f, i % 2 == 0 ? 0.5f : -0.5f));
        play.Release();
    }
}
