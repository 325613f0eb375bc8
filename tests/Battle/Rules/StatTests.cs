/*
 * Checks the rules of a single stat on a unit of a small battle: its bounds, whom it tells of a
 * change, how freezing holds it, and how its kind maps to a name. Listeners get the difference and
 * not the new value.
 */
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Tests.Battle.Rules;

public sealed class StatTests
{
    [Theory]
    [InlineData(Stat.Might, 0, 1)]
    [InlineData(Stat.Fire, -3, 0)]
    [InlineData(Stat.Hp, 500, 100)]
    [InlineData(Stat.Hp, -20, -20)]
    public void Values_stay_within_their_bounds(int kind, int set, int kept)
    {
        using SmallBattle battle = new("A.b");
        // The value before is read and not assumed, since setting a stat to what it already has
        // must leave no event and tell nobody.
        Stat stat = battle['A'].stat[kind];
        int before = stat.value;
        List<int> told = [];
        stat.onValueChanged += told.Add;

        StepRecord record = StepRecorder.Record(battle.match, () => stat.value = set);

        Assert.Equal(kept, stat.value);
        Assert.Equal(kept == before ? 0 : 1, record.events.Count);
        // The difference is taken after clamping: from 100, setting -20 tells -120, because health
        // has no floor at zero.
        Assert.Equal(kept == before ? [] : [kept - before], told);
    }

    [Fact]
    public void Health_falls_with_its_maximum_and_only_the_maximum_tells()
    {
        using SmallBattle battle = new("A.b");
        Unit unit = battle['A'];
        unit.hp = 70;
        List<int> health = [];
        List<int> maximum = [];
        unit.stat[Stat.Hp].onValueChanged += health.Add;
        unit.stat[Stat.MaxHp].onValueChanged += maximum.Add;

        // The maximum falls from 100 to 40 and pulls health from 70 down to 40 without telling
        // health's listeners.
        unit.maxhp = 40;

        Assert.Equal((40, 40), (unit.hp, unit.maxhp));
        Assert.Equal([-60], maximum);
        Assert.Empty(health);
    }

    [Fact]
    public void A_frozen_value_moves_only_when_it_is_forced_to()
    {
        using SmallBattle battle = new("A.b");
        Stat fire = battle['A'].stat[Stat.Fire];
        fire.freeze = true;

        fire.value = 5;
        Assert.Equal(0, fire.value);
        // Forcing a value leaves the freeze in place, so later plain assignments are still
        // ignored.
        fire.SetIgnoreFreeze(5, silent: false);
        Assert.Equal((5, true), (fire.value, fire.freeze));
        fire.directValue = 2;
        Assert.Equal(2, fire.value);
    }

    [Fact]
    public void Every_kind_finds_its_name_again()
    {
        // Max is the end of the range and not a kind itself.
        for (int kind = Stat.Hp; kind < Stat.Max; kind++)
            Assert.Equal(kind, StatFactory.ToStat(StatFactory.ToString(kind)));
        Assert.Equal(Stat.None, StatFactory.ToStat("Hp"));
        Assert.Equal("none", StatFactory.ToString(Stat.Max));
    }
}
