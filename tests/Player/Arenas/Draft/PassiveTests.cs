/*
 * Checks the passives of the draft: whom they strengthen, which icons stand for them and how an
 * offer of them is drawn. The first test applies a passive to one team and looks for its effect in
 * the whole match. The second only lists icon names. The third fills a repository and replaces
 * chance by a written number, so that every draw is known beforehand.
 */
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.Tests.Battle;

namespace Viruzurive.Tests.Player.Arenas.Draft;

public sealed class PassiveTests
{
    /// <summary>
    /// NONE sets no condition, and two conditions must both hold: NOMADS with RACE_ORC leaves only
    /// A, as B is human and C is WISE. A hero's race is written without the prefix that the
    /// passive's has.
    /// </summary>
    [Theory]
    [InlineData(Kindred.Name.NONE, Kindred.Name.NONE, "A B C")]
    [InlineData(Kindred.Name.NOMADS, Kindred.Name.NONE, "A B")]
    [InlineData(Kindred.Name.NONE, Kindred.Name.RACE_ORC, "A C")]
    [InlineData(Kindred.Name.NOMADS, Kindred.Name.RACE_ORC, "A")]
    public void A_passive_reaches_whom_it_names(Kindred.Name kindred, Kindred.Name race, string reached)
    {
        using SmallBattle battle = new(
            "ABC.d",
            heroes: new()
            {
                ['A'] = SmallBattle.Fighter with { kindredName = "NOMADS", raceName = "ORC" },
                ['B'] = SmallBattle.Fighter with { kindredName = "NOMADS", raceName = "HUMAN" },
                ['C'] = SmallBattle.Fighter with { kindredName = "WISE", raceName = "ORC" },
            }
        );
        ColliseumPassive passive = new ColliseumPassive.Builder().WithKindred(kindred).WithRace(race).Build();
        passive.AddStatIncrease(new ColliseumStatIncrease(7, UnitRpgParamMod.Name.Luck));
        passive.AddStatIncrease(new ColliseumStatIncrease(-1, UnitRpgParamMod.Name.Might));

        // Only the first team is passed in, but the check below goes through the whole match, so d
        // would be listed if the passive reached him.
        passive.Apply(battle.match.team1.units);

        battle.match.RecalculateBonuses();
        Assert.Equal(
            reached,
            string.Join(' ', battle.match.units.Where(unit => unit.upgrade.actual is { luck: 7, might: 0 }).Select(unit => unit.name))
        );
    }

    /// <summary>
    /// Without a kindred or race, only the first gift is shown, with its large icon. Otherwise the
    /// icon of the group comes first, the kindred's before the race's, and then small ones for the
    /// first two gifts. KindredChance has no icon but keeps its place empty, which makes the two
    /// spaces in the last case.
    /// </summary>
    [Theory]
    [InlineData("", "", "passive_luck", "Luck", "Might")]
    [InlineData("", "ELF", "passive_race_elf passive_luck_small passive_might_small", "Luck", "Might", "MaxHp")]
    [InlineData("NOMADS", "ELF", "passive_kindred_nomads  passive_might_small", "KindredChance", "Might", "MaxHp")]
    public void Each_small_icon_stands_for_its_own_gift(string kindred, string race, string icons, params string[] gifts)
    {
        ColliseumPassiveSettings passive = new(
            "",
            "",
            "",
            [.. gifts.Select(gift => new PassiveIncreaseParameter(1, Enum.Parse<UnitRpgParamMod.Name>(gift)))],
            race,
            kindred,
            1
        );

        Assert.Equal(icons, string.Join(' ', DraftRules.ListSigns(passive)));
    }

    /// <summary>
    /// Passives whose names begin with K are for a kindred, with R for a race, with B for both; all others are for everybody. The first
    /// three have the weights 5, 0 and 15, and all further ones 10.
    /// </summary>
    [Theory]
    [InlineData("a b c", 1, "", "4", "a")]
    [InlineData("a b c", 1, "", "5", "c")]
    [InlineData("a b c", 1, "", "19", "c")]
    [InlineData("K1 x K2 K3 R1 R2 a", 3, "", "0", "K1 R1 a")]
    [InlineData("B1 x K2 R1 a c d", 3, "", "0", "B1 a c")]
    [InlineData("a x c d e f g", 3, "a c d", "0", "e f g")]
    [InlineData("a x c d", 3, "a c d", "0", "a c d")]
    [InlineData("a x c d e", 3, "a c d", "0", "e a c")]
    [InlineData("a x", 3, "", "0", "a")]
    public void An_offer_is_drawn_by_weight_and_holds_one_for_a_kindred_and_one_for_a_race(
        string pool,
        int count,
        string shown,
        string chance,
        string offered
    )
    {
        // The same number answers every draw. In "a b c" the weights add up to 20: 0 to 4 give a,
        // 5 to 19 give c, and b with its weight of 0 is never drawn. A chance of 0 takes the first
        // passive that has a weight.
        ColliseumPassivesRepository passives = new(new WrittenChance(int.Parse(chance)));
        foreach ((int place, string id) in pool.Split(' ').Index())
            passives.AddPassive(
                new ColliseumPassive.Builder()
                    .WithId(id)
                    .WithWeight(
                        place switch
                        {
                            0 => 5,
                            1 => 0,
                            2 => 15,
                            _ => 10,
                        }
                    )
                    .WithKindred(id[0] is 'K' or 'B' ? Kindred.Name.WISE : default)
                    .WithRace(id[0] is 'R' or 'B' ? Kindred.Name.RACE_ELF : default)
                    .Build()
            );
        // Without RemoveEmptyEntries, an empty text would become one passive with an empty name.
        string[] before = shown.Split(' ', StringSplitOptions.RemoveEmptyEntries);

        // B1 serves as both the kindred's and the race's passive, so K2 and R1 stay out and a and
        // c fill up the offer. Passives shown before come back only when new ones run out: "e a c"
        // has one new and two old. With too few in the pool, the offer is shorter than asked.
        Assert.Equal(offered, string.Join(' ', passives.GetRandomPassivesForUser(count, before).Select(passive => passive.id)));

        // In "a x c d" only x hasn't been shown, and with no weight it doesn't count as another
        // one.
        Assert.Equal(pool != "a x c d", passives.HasOthersThan(before));
    }
}
