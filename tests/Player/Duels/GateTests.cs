/*
 * Runs the gate's defence against a windowless game in a fresh folder: first the saved team, then
 * the bonuses that its defenders get. Both tests go through the one PvpModeStorage taken from that
 * game, so what one object writes there the next one reads. The team test sets the saved text by
 * hand, lets MakeTeam build a team from it and compares the text that is left. The bonus test
 * builds its own small price list and follows the levels through two monthly cleanings with
 * purchases between them.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Teams;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Tests.Player.Duels;

/// <summary>Tests which heroes defend the player's gate, and which bonuses they get there.</summary>
public sealed class GateTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;
    private readonly PvpModeStorage storage;
    private readonly IHeroesRepository roster;

    public GateTests()
    {
        game = new(folder.path, 1_700_000_000);
        storage = game.Get<PvpModeStorage>();
        roster = game.Get<IHeroesRepository>("Extended");
        // Only heroes without a skinOfHero are raised, and a level above 1 is kept.
        foreach (IHero hero in roster.userHeroes.Where(static hero => hero.skinOfHero.Length == 0))
            hero.currentLevel = Math.Max(1, hero.currentLevel);
    }

    public void Dispose()
    {
        // The game was built on the folder's path, so it has to end before the folder goes.
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_team_comes_back_without_those_who_may_no_longer_be_in_it()
    {
        // A coat is a hero of its own whose skinOfHero holds the id of the hero who wears it.
        IHero coat = roster.userHeroes.First(static hero => hero.skinOfHero.Length > 0);
        // The wearer is left out here because he can't stand in a team beside his own coat, which
        // would spoil the expected lists.
        string[] others =
        [
            .. roster
                .userHeroes.Where(hero => hero.skinOfHero.Length == 0 && hero.id != coat.skinOfHero)
                .Take(2)
                .Select(static hero => hero.id),
        ];
        string saved = $"{others[0]};{coat.id}&{coat.skinOfHero};{others[1]}";
        // Two entries must vanish: GONE, which no hero has as his id, and the wearer, whose coat
        // already stands before him. The order of the other three is kept.
        storage.defendTeam = $"{others[0]};GONE;{coat.id}&{coat.skinOfHero};{coat.skinOfHero};{others[1]}";
        IPvpModeHeroesTeamParticipants team = MakeTeam("");
        Assert.Equal([others[0], coat.id, others[1]], team.heroesIds);
        Assert.Equal(saved, storage.defendTeam);

        // The team ends at the first entry without a hero's name.
        team = MakeTeam($"[null,{{'hid':'{others[0]}'}},{{'hid':'{others[1]}'}},{{}},{{'hid':'{coat.id}'}}]");
        // Building the team is enough to rewrite the saved text. The leading null is passed over,
        // but the coat stands behind the empty entry and so loses its place.
        Assert.Equal($"{others[0]};{others[1]}", storage.defendTeam);
        List<bool> answers = [];
        team.TrySelectHero(coat, silent: false, answers.Add);
        // Two heroes are left, so the first may go. The second must stay, because the smallest
        // team is one hero.
        team.TryDeselectHero(others[0], silent: false, answers.Add);
        team.TryDeselectHero(others[1], silent: false, answers.Add);
        Assert.Equal([false, true, false], answers);
        Assert.Equal(others[1], storage.defendTeam);
        Assert.Equal(["pvp/ID_WRONG_HERO_FOR_DEFENDERS_TEAM", "pvp/ID_PVP_TEAM_CANNOT_BE_EMPTY"], game.dialogs.messages);
    }

    /// <summary>The steps list which bonus is bought, its level afterwards, and the price of the next level.</summary>
    [Fact]
    public void Bonuses_are_bought_level_by_level_and_fall_back_each_month()
    {
        // Each inner entry is one level, with the rank that unlocks it and its price. Where a
        // currency is named twice the last amount counts: "gold:10;silver:5;gold:7" costs 7 gold
        // and 5 silver.
        DefendersBonusesConfigLoader.DefendersBonusesConfig config = new(
            new([
                new("OWN", "", "", "", "", [new(5, ""), new(5, "gold:1")]),
                new("FREE", "", "", "", "", [new(5, "free"), new(5, "gold:10;silver:5;gold:7") { luckBonus = 3 }, new(3, "gold:1000000")]),
                new("PAID", "", "", "", "", [new(5, "silver:20"), new(5, "silver:30")]),
            ])
        );
        DefendersBonusLevelProvider levels = new(config, storage);
        DefendersBonusLevelUpPriceProvider prices = new(config, levels, game.Get<ICurrencyRepository>());
        DefendersBonusImprover improver = new(game.Get<IInGamePaymentTransaction>(), levels, prices);
        DefendersBonusesCleaner cleaner = new(config, storage);
        // OWN stands at level 1 unbought because its first price is empty. FREE starts at 0, and
        // the cleaning below lifts it to 1.
        Assert.Equal("OWN 1 gold:1, FREE 0 , PAID 0 silver:20", Levels());
        cleaner.ClearBonuses();
        Assert.Equal("OWN 1 gold:1, FREE 1 gold:7;silver:5, PAID 0 silver:20", Levels());
        int gold = game.Get<ICurrencyRepository>().GetCurrencyAmount("res2");
        List<string> bought = [];
        // Three of these six calls must fail without an answer: the second OWN is past the last
        // level, the second FREE costs a million gold, and NONE doesn't exist.
        foreach (string bonus in new[] { "OWN", "OWN", "FREE", "FREE", "PAID", "NONE" })
            improver.UpgradeBonus(bonus, bought.Add);
        Assert.Equal(["OWN", "FREE", "PAID"], bought);
        Assert.Equal("OWN 2 , FREE 2 gold:1000000, PAID 1 silver:30", Levels());
        // One gold went for OWN and seven for FREE; PAID took only silver.
        Assert.Equal(gold - 8, game.Get<ICurrencyRepository>().GetCurrencyAmount("res2"));
        Assert.Equal(
            (true, 3, 3),
            (levels.HasMaxLevel("OWN"), levels.GetBonusImprovementsFor("FREE", 2)!.luckBonus, levels.GetBonusLevelUnlockRank("FREE", 3))
        );
        // OWN and FREE fall from 2 to 1, while PAID keeps the first level that was paid for.
        cleaner.ClearBonuses();
        Assert.Equal("OWN 1 gold:1, FREE 1 gold:7;silver:5, PAID 1 silver:30", Levels());

        string Levels() =>
            string.Join(
                ", ",
                config
                    .All()
                    .Select(bonus => $"{bonus.id} {levels.GetBonusCurrentLevel(bonus.id)} {Price(prices.GetBonusLevelUpPrice(bonus.id))}")
            );
        // A missing bill and a bill without currencies both print as nothing, which leaves the
        // blank before the comma in the expected lines.
        static string Price(IBill? bill) =>
            string.Join(';', bill?.currenciesNames.Select(name => $"{name}:{bill.GetCurrencyAmount(name)}") ?? []);
    }

    private PvpModeHeroesTeamParticipants MakeTeam(string possibleDefenders)
    {
        PvpDefendTeamParticipantsStorage participants = new(roster, storage);
        PvpModeHeroesTeamCompositeRestriction restriction = new();
        restriction.AddRestriction(
            new PvpModeDefendersTeamParticipantsRestriction(new PvpModePossibleDefendersProvider(possibleDefenders), game.dialogs)
        );
        // The smallest size is checked on the same participants object that the team changes, so
        // it counts the present members.
        restriction.AddRestriction(new PvpModeHeroesDefendersTeamMinSizeRestriction(1, participants, game.dialogs));
        return new(participants, restriction);
    }
}
