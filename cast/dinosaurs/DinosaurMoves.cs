using static Cast.Timing;
namespace Cast;

/// <summary>What all dinosaurs do, whatever they walk on: a bone that one of them lacks is passed over.</summary>
sealed class DinosaurMoves : Moves
{
    public DinosaurMoves() : base(DinosaurBodies.All)
    {
        // Draws a deep breath, roars with all it has, is startled by itself and giggles.
        Once("roar", 2.5f, (p, t) =>
        {
            float draw = Hump(0, 0.46f, t), roar = Rise(0.3f, 0.4f, t) * (1 - Rise(1.3f, 1.46f, t)), buzz = roar * Sin(t, 0.08f), start = Stay(1.42f, 1.54f, 1.9f, 2.05f, t), giggle = Rise(1.95f, 2.05f, t) * (1 - Rise(2.35f, 2.5f, t));
            p.Live(t, 4, 0, false).Size("body", 1 + 0.05f * draw + 0.01f * buzz, 1 + 0.05f * draw - 0.03f * roar).Neck(-9 * draw + 4 * roar - 5 * start, -4 * draw + 3 * roar - start)
                .Turn("head", -9 * draw + 5 * roar + 1.6f * buzz + 3 * giggle * Sin(t, 0.2f)).Move("head", 0, -1.5f * draw + roar - 2 * start + giggle * Hop(t, 0.1f)).Size("head", 1 + 0.07f * roar, 1 + 0.07f * roar);
            p.Face(0.2f * roar, -0.5f * draw - 0.7f * roar).Size("mouth", 1 + (p.Has("leg_fl") ? 0.7f : 0.3f) * roar, 1 + (p.Has("leg_fl") ? 0.8f : 0.5f) * roar).Arms(60 * roar + 3 * buzz + 40 * start, 30 * roar + 70 * start).Tail(-10 * roar - 4 * start, 3 * roar, t, 0.16f);
            p.Mood(start > 0.2f ? "wide" : giggle > 0.1f ? "happy" : draw + roar > 0.1f ? "closed" : "open", roar > 0.3f ? "wail" : start > 0.2f ? "oh" : giggle > 0.1f ? "laugh" : "smile");
        }).Event("voice", 0.28f).Event("roar", 0.34f);

        // Stamps, turns away and is offended; then it peeps whether anybody has seen it.
        Once("angry", 2.4f, (p, t) =>
        {
            float left = Hump(0, 0.26f, t), right = Hump(0.26f, 0.52f, t), away = Stay(0.5f, 0.8f, 1.75f, 2, t), peep = Stay(1.2f, 1.35f, 1.7f, 1.8f, t);
            p.Live(t, 4, 0, false).Turn("body", 2.4f * (left - right)).Move("leg_l", 0, -5 * left).Move("leg_r", 0, -5 * right).Move("leg_fr", 0, -4 * left).Move("leg_bl", 0, -4 * left).Move("leg_fl", 0, -4 * right).Move("leg_br", 0, -4 * right);
            p.Neck(-8 * away, -3 * away).Turn("head", -7 * away + 5 * peep).Face(-1.6f * away + 1.5f * peep, -0.9f * away + 0.3f * peep).Size("head", 1 + 0.05f * away, 1).Both("arm", 20 * away).Tail(-6 * away, 5 * away, t, 0.4f);
            p.Mood(t > 1.85f ? "happy" : peep > 0.4f ? "right_open" : away > 0.2f ? "closed" : "open", t > 1.85f ? "laugh" : peep > 0.4f ? "oh" : "sad");
        }).Event("scrape", 0.26f).Event("scrape", 0.52f).Event("huff", 0.6f);
        // Laid over whatever else it does: the face turns once round, from the left over the top.
        Loop("gaze", 1, (p, t) => p.Face(-1.5f * Sin(t, 1, 0.25f), -1.1f * Sin(t, 1)));

        // ---- each knows one trick that fits it

        // Stamps left and right, and shows the muscles of two tiny arms.
        Once("muscles", 2.2f, (p, t) =>
        {
            float left = Hump(0, 0.34f, t), right = Hump(0.36f, 0.7f, t), show = Stay(0.72f, 0.95f, 1.8f, 2.1f, t), strain = show * Sin(t, 0.1f);
            p.Hips(2 * (right - left), 0.8f * show).Live(t, 4, 0, false).Turn("root", 4 * left - 4 * right).Move("leg_l", 0, -7 * left).Move("leg_r", 0, -7 * right).Turn("head", 4 * left - 4 * right + 4 * show).Face(0, -0.6f * show)
                .Size("body", 1 + 0.05f * show, 1 + 0.02f * show).Both("arm", 84 * show + 4 * strain).Both("elbow", 100 * show + 6 * strain).Mood(show > 0.3f ? t < 1.4f ? "closed" : "happy" : "open", show > 0.3f && t > 1.4f ? "laugh" : "smile");
        }).Event("thump", 0.33f).Event("thump", 0.69f).Event("voice", 0.8f);
        // Lowers its horns, scrapes the ground, storms off and skids.
        Once("charge", 2, (p, t) =>
        {
            float low = Stay(0, 0.3f, 1.1f, 1.35f, t), scrape = low * (t < 0.85f ? Hop(t, 0.28f) : 0), dash = Stay(0.86f, 1.06f, 1.3f, 1.8f, t), skid = Hump(1.06f, 1.4f, t);
            p.Live(t, 4, 0, false).Move("root", -2 * low + 13 * dash, -2 * Hop(t, 0.1f) * (dash - skid)).Turn("root", 6 * dash - 14 * skid).Move("head", 2 * low, 5 * low).Turn("head", 8 * low).Face(0.3f, 1.2f * low)
                .Turn("leg_l", 12 * scrape).Move("leg_l", -3 * scrape, -2 * scrape).Tail(-8 * low, 6, t, 0.3f).Mood(t > 1.3f ? "happy" : "open", t > 1.3f ? "laugh" : low > 0.4f ? "sad" : "smile");
        }).Event("scrape", 0.14f).Event("scrape", 0.42f).Event("voice", 0.86f).Event("skid", 1.1f);
        // Spreads its sail like a fan and turns a little to be admired.
        Once("fan", 2, (p, t) =>
        {
            float open = Stay(0.15f, 0.5f, 1.5f, 1.9f, t), shiver = open * Sin(t, 0.14f);
            p.Hips(1.6f * open * Sin(t, 1), 0.5f).Live(t, 4, 0.2f, false).Size("sail", 1 + 0.24f * open + 0.02f * shiver, 1 + 0.2f * open).Turn("sail", -5 * open + 1.6f * shiver).Turn("body", 3 * open * Sin(t, 1))
                .Turn("head", -6 * open).Face(0.2f, -0.9f * open).Both("arm", 34 * open).Tail(-6 * open).Mood(open > 0.4f ? "happy" : "open", open > 0.4f && t % 0.8f > 0.4f ? "laugh" : "smile");
        }).Event("voice", 0.3f);
        // Bows, butts the air with its dome, and sees a star.
        Once("headbutt", 2.3f, (p, t) =>
        {
            float back = Hump(0, 0.44f, t), butt = Stay(0.36f, 0.5f, 0.6f, 0.86f, t), dizzy = Stay(0.66f, 0.9f, 1.7f, 2, t), round = Sin(t, 0.6f);
            p.Hips(-2 * back + 3 * butt, back).Live(t, 4, 0, false).Turn("root", -7 * back + 12 * butt + 2 * dizzy * round).Move("root", 7 * butt, 0).Turn("head", -8 * back + 16 * butt + 6 * dizzy * round).Move("head", -back + 3 * butt, 3.5f * butt)
                .Face(0.3f + 0.9f * dizzy * round, 1.6f * butt + 0.7f * dizzy * Sin(t, 0.6f, 0.25f)).Both("arm", 40 * butt + 20 * dizzy).Mood(butt > 0.3f || t is > 0.6f and < 1 ? "ouch" : dizzy > 0.2f ? "wide" : "open", dizzy > 0.2f && t > 1.3f ? "laugh" : butt > 0.2f ? "oh" : "smile");
        }).Event("bump", 0.5f).Event("voice", 0.56f);
        // Whirls round, claws outstretched.
        Once("whirl", 2, (p, t) =>
        {
            float spin = Rise(0.25f, 1.35f, t), wide = Stay(0.05f, 0.3f, 1.2f, 1.6f, t), dizzy = Hump(1.35f, 2, t);
            p.Live(t, 4, 0, false).Twirl(2 * spin).Off(4 * Hump(0.3f, 1.3f, t)).Both("arm", 46 * wide).Both("elbow", 26 * wide).Both("leg", 6 * wide).Turn("head", 7 * dizzy * Sin(t, 0.4f)).Face(0.8f * dizzy * Sin(t, 0.4f), 0)
                .Mood(wide > 0.3f || dizzy > 0.2f ? "happy" : "open", "laugh");
        }).Event("voice", 0.2f).Event("whirl", 0.5f);
        // Rears up and comes down so that the ground shakes.
        Once("stamp", 2, (p, t) =>
        {
            float low = Hump(0, 0.36f, t), rear = Stay(0.24f, 0.7f, 0.86f, 1.02f, t), down = Hump(1, 1.3f, t), paddle = rear * Sin(t, 0.26f);
            p.Stand(t, 4, 0, false).Turn("root", -17 * rear + 2 * down).Move("root", -3 * rear, -4 * rear).Move("body", 0, 1.5f * low + 2 * down).Turn("leg_fl", -30 * rear - 16 * paddle).Turn("leg_fr", -30 * rear + 16 * paddle)
                .Turn("leg_bl", 15 * rear).Turn("leg_br", 15 * rear).Neck(7 * rear + 8 * down, 2 * rear + 4 * down).Turn("head", 6 * rear - 8 * down).Tail(8 * rear - 10 * down).Mood(down > 0.2f ? "closed" : t > 1.2f ? "happy" : "open", t is > 0.3f and < 1 ? "oh" : t > 1.2f ? "laugh" : "smile");
        }).Event("voice", 0.3f).Event("quake", 1.02f);
        // Tosses its horns to all sides and snorts.
        Once("toss", 2, (p, t) =>
        {
            float low = Stay(0, 0.3f, 1.2f, 1.5f, t), toss = low * Sin(t, 0.5f), scrape = Hump(0.2f, 0.5f, t) + Hump(0.6f, 0.9f, t), snort = Hump(1.2f, 1.7f, t);
            p.Stand(t, 4, 0, false).Move("neck1", 0, 3.5f * low - 4 * snort).Turn("head", 46 * toss - 16 * snort).Face(1.2f * toss, 1 * low - 1.4f * snort).Turn("leg_fr", 20 * scrape).Move("leg_fr", 0, -2.4f * scrape)
                .Turn("body", 2 * low).Tail(-7 * low, 8, t, 0.5f).Mood(snort > 0.2f ? "closed" : t > 1.6f ? "happy" : "open", snort > 0.2f ? "oh" : t > 1.6f ? "laugh" : "smile");
        }).Event("scrape", 0.35f).Event("scrape", 0.75f).Event("voice", 0.2f).Event("snort", 1.3f);
        // Shakes itself until its plates clatter.
        Once("clatter", 2, (p, t) =>
        {
            float up = Stay(0, 0.24f, 1.3f, 1.7f, t), shake = up * Sin(t, 0.18f);
            p.Stand(t, 4, 0, false).Turn("body", 2.4f * shake).Turn("plates", -5 * shake).Size("plates", 1 + 0.07f * up, 1 + 0.12f * up - 0.05f * shake).Turn("head", -14 * shake).Face(-0.5f * shake, 0).Tail(-8 * up, 16 * up, t, 0.36f)
                .Move("body", 0, -0.8f * up * Hop(t, 0.18f)).Mood(up > 0.2f ? "happy" : "open", up > 0.2f || t > 1.4f ? "laugh" : "smile");
        }).Event("clatter", 0.2f).Event("voice", 0.5f);
        // Lifts its club and knocks: anybody home?
        Once("knock", 2.1f, (p, t) =>
        {
            float up = Stay(0, 0.34f, 0.42f, 0.5f, t) + Stay(0.56f, 0.82f, 0.88f, 0.96f, t), listen = Stay(1.02f, 1.25f, 1.75f, 2.05f, t);
            p.Stand(t, 4, 0, false).Tail(-15 * up + 5 * (1 - up) * Hump(0.4f, 1.2f, t)).Turn("body", 3 * up).Turn("head", -12 * up + 30 * listen).Face(-1.3f * up + 0.7f * listen, -0.3f * up + 0.6f * listen).Neck(14 * listen, 2 * listen)
                .Mood(listen > 0.3f && t > 1.6f ? "happy" : "open", listen > 0.3f ? t > 1.6f ? "laugh" : "oh" : "smile");
        }).Event("thump", 0.49f).Event("thump", 0.95f).Event("voice", 1.6f);
    }
}
