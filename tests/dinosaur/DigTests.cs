/*
 * Covers the search for bones from the drive across the field to the dig itself. The first tests
 * play the scenes as a child would, by copying the hand or tapping, while the last three leave the
 * scenes aside and call HillFinds, Field and StoneGrid directly, many times over, because their
 * results depend on chance or on the chosen field. Play.Start comes first in those as well.
 */
using System.Numerics;

namespace Lumipa.Dinosaur.Tests;

public class DigTests
{
    [Theory]
    [InlineData(Species.tyranno, 0)]
    [InlineData(Species.tyranno, 0.5f)]
    [InlineData(Species.brachio, 0)]
    [InlineData(Species.ptera, 0.5f)]
    [InlineData(Species.spino, 0)]
    [InlineData(Species.therizino, 0.5f)]
    public void A_child_that_copies_the_little_hand_drives_to_the_bones_and_digs_them_out(Species who, float clumsy)
    {
        using var play = Play.Start();
        DigPlays.Dig(play, clumsy, who);
        Assert.Equal("04.Dinosaur_ScienceScene", Scenes.Name);
        Assert.True(Gems.Count is 0 or 5 or 10, $"{Gems.Count} gems");
    }

    [Fact]
    public void Who_only_taps_on_a_hill_is_driven_there()
    {
        using var play = Play.Start();
        // Marks the search lesson as already learnt, so that the drive begins without it.
        Saved.Set("search_tutorial", 1);
        play.Go(Road.Dig);
        var car = play.The<DrillRide>();
        play.Until(() => car.IsFree, "the car can be steered");
        // The nearest hill is taken, so that five seconds are enough to get there.
        var hill = play.Every<EarthHill>().MinBy(m => Vector2.Distance(m.Node.Position, car.Node.Position))!;
        play.Tap(hill.Node.Position);
        play.Until(() => !hill.IsClosed, "the hill is open", within: 5);
    }

    [Fact]
    public void Whatever_lies_in_the_way_lets_the_car_go_again()
    {
        using var play = Play.Start();
        DigPlays.Troubles(play);
        var car = play.The<DrillRide>();
        play.Until(() => car.IsFree && !car.Slow, "the car is free again");
    }

    [Fact]
    public void Each_tap_on_a_stone_is_a_blow_and_the_pickaxe_is_there()
    {
        using var play = Play.Start();
        Journey.Instance.Dinosaur = Species.tyranno;
        play.Go("_excavation");
        // Goes on copying until the scene has a Digger whose tool is ready. Before that there is
        // nothing The<Digger>() could return for the line below.
        play.CopyTheHand(until: () => play.Every<Digger>().Any(d => d.Node.Need<Tool>().IsReady));
        var (stones, digger) = (play.The<Excavation>().Stones, play.The<Digger>());
        foreach (var stone in stones.Take(6))
        {
            // The count is declared inside the loop, so each stone has its own, and a blow that
            // lands on an earlier stone does not add to it.
            int blows = 0;
            stone.Hit += _ => blows++;
            play.Tap(stone.Node.WorldPosition);
            // Measured right after the tap and before the wait, so the pickaxe has to jump to the
            // stone at once and may not travel there.
            Assert.InRange(Vector2.Distance(stone.Node.WorldPosition, digger.Point), 0, 0.2f);
            play.Wait(0.6f);
            Assert.Equal(1, blows);
        }
    }

    [Fact]
    public void The_bones_are_never_under_the_first_two_hills_and_bones_and_gems_are_found_once()
    {
        using var play = Play.Start();
        for (int drive = 0; drive < 1000; drive++)
        {
            var hills = new HillFinds(8);
            // The hills are opened in a random order, since the finds must depend on how many were
            // opened before and not on which hill it is.
            int[] order = [.. Enumerable.Range(0, 8)];
            Dice.Shuffle(order);
            int[] found = [.. order.Select(hill => hills.Open(hill).Find)];
            Assert.DoesNotContain(found[..2], find => find is HillFinds.Bones or HillFinds.Treasure);
            Assert.Equal(8, found.Distinct().Count());
            Assert.Contains(HillFinds.Bones, found);
            Assert.Contains(HillFinds.Treasure, found);
            // Opening a hill again returns the same find, and the false beside it says that it is
            // not a new one.
            Assert.Equal((found[3], false), hills.Open(order[3]));          // who comes back finds the same
        }
    }

    [Fact]
    public void In_every_field_the_hills_lie_apart_and_the_first_one_is_seen_from_the_entrance()
    {
        using var play = Play.Start();
        for (int i = 0; i < Field.Count; i++)
        {
            var field = new Field(i, isMirrored: i % 2 == 1);
            Vector2[] hills = [.. field.All('H')];
            Assert.InRange(hills.Length, 4, 11);
            foreach (var hill in hills)
            {
                // Hills keep at least 6 apart from one another and at least 3.2 from the places
                // marked P, E and O.
                Assert.DoesNotContain(hills, other => other != hill && Vector2.Distance(hill, other) < 6);
                Assert.DoesNotContain("PEO".SelectMany(field.All), other => Vector2.Distance(hill, other) < 3.2f);
            }
            // The hill nearest to the start lies 5 to 8 away: far enough for a short drive, near
            // enough to be seen.
            Assert.InRange(hills.Min(hill => Vector2.Distance(hill, field.Start)), 5, 8);
            Assert.True(field.Way("abc").Length > 3 && field.Way("123").Length > 3);
        }
    }

    [Fact]
    public void From_every_grid_all_bones_come_out()
    {
        using var play = Play.Start();
        var skeletons = Enum.GetValues<Species>().Select(DigBone.Of).ToArray();
        for (int dig = 0; dig < 1000; dig++)
        {
            var bones = skeletons[dig % skeletons.Length];
            var grid = new StoneGrid();
            var places = grid.LayBones(bones);
            // Even digs pass null, which covers every bone with stone. Odd ones alternate between
            // 3 and 4: dig 1 gives 3 + 1 / 2 = 3, dig 3 gives 3 + 3 / 2 = 4.
            int? only = dig % 2 == 0 ? null : 3 + dig % 4 / 2;              // in the desert most lie only under sand
            var stones = grid.LayStones(places, only);
            // The bones under stone are exactly the first ones in the order of places, and the
            // rest are free from the beginning.
            Assert.Equal(places.Take(only ?? places.Length), places.Where(bone => !grid.IsFree(bone)));
            // Equal sums mean that no cell lies under two stones, or else Distinct would drop it
            // and the right side would be smaller.
            Assert.Equal(stones.Sum(s => s.Cells.Length), stones.SelectMany(s => s.Cells).Distinct().Count());
            foreach (var stone in stones) grid.Uncover(stone);
            Assert.All(places, bone => Assert.True(grid.IsFree(bone)));
        }
    }
}
