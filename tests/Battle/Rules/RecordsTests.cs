/*
 * Feeds small hand-made records to the hero and command managers and to the stat helper, and
 * checks what they give back. Lookups tidy the name they are given, and commands have their gaps
 * filled, so callers meet usable effects instead of nulls.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;

namespace Viruzurive.Tests.Battle.Rules;

/// <summary>Tests how battles look up their data, such as a hero by his name, and how they complete what the data leaves out.</summary>
public sealed class RecordsTests
{
    [Fact]
    public void A_hero_is_found_by_its_name_in_any_case_and_without_the_mark_of_a_strangers_team()
    {
        // Two heroes share one id, and the first in the list wins.
        HeroManager heroes = new([new() { id = "WREN", speed = 4 }, new() { id = "WREN", speed = 9 }], []);

        Assert.Equal(4, heroes.GetById("wren:PVP")!.speed);
        Assert.Null(heroes.GetById("WRE"));
    }

    [Theory]
    [InlineData(1, 15, 10)]
    [InlineData(0, 10, 0)]
    [InlineData(5, 35, 3)] // halves go away from zero, on either side of it
    [InlineData(-5, -15, -3)]
    public void Points_become_battle_values(int points, int health, int luck)
    {
        // Health is 10 + 5 × points here, so 5 points give 35 and the reverse gives (35 - 10) / 5
        // = 5. Luck at .5 makes 2.5 of 5 points, which rounds to 3.
        HeroPropertiesHelper helper = new(new BattleGameConfig { vitalityStatMod = 10, luckStatMod = points is 1 ? 10 : .5f });

        Assert.Equal((health, luck), (helper.Vitality(points), helper.Luck(points)));
        Assert.Equal(points, helper.ReverseVitality(health));
    }

    [Fact]
    public void Commands_come_out_complete_whatever_the_data_leaves_out()
    {
        FxDesc old = new() { id = "flame", playbackSpeed = 0 };
        CommandManager commands = new([
            new()
            {
                id = "OLD",
                targetFx = old,
                casterFx = null,
                operationFxs = null,
            },
            new()
            {
                id = "NEW",
                targetFx = old,
                operationFxs = [null, new() { id = "frost", playbackSpeed = .5f }],
            },
        ]);

        // OLD lists no operation effects, so its target effect becomes the only one, as the same
        // object and not a copy.
        Assert.Same(old, Assert.Single(commands.GetById("OLD")!.operationFxs!));
        // A null entry turns into an invalid effect instead of dropping out, so the later ones
        // keep their positions.
        Assert.Equal([false, true], commands.GetById("NEW")!.operationFxs!.Select(fx => fx!.IsValid()));
        // A speed of 0 is replaced by 1000, in the given object itself; a speed that was set
        // stays.
        Assert.Equal((1000, .5f), (old.playbackSpeed, commands.GetById("NEW")!.operationFxs![1]!.playbackSpeed));
        Command unknown = commands.GetByIdSilentFail("soul spark");
        Assert.Equal(("SOUL_SPARK", 0, false), (unknown.id, unknown.operationFxs!.Count, unknown.casterFx!.IsValid()));
        Assert.NotSame(unknown, commands.GetByIdSilentFail("soul spark"));
    }
}
