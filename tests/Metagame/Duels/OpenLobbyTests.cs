/*
 * Changes the state of the game while the lobby of the duels is open and checks that its windows
 * follow. The constructor, which xUnit runs for each test, starts a game with a movable clock,
 * gives it glory and waits for the open lobby. A test then adds a hero, changes the rank or moves
 * the clock into another month. Nothing reopens the lobby in between, so what it shows must have
 * been brought up to date in place.
 */
using System.Globalization;
using Viruzurive.Metagame.Duels.Bonuses;
using Viruzurive.Metagame.Duels.Championship;
using Viruzurive.Metagame.Duels.Lobby;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Money;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Duels;

/// <summary>The lobby of the duels stays open while something changes.</summary>
public sealed class OpenLobbyTests : IDisposable
{
    private readonly FreshFolder folder = new();
    /// <summary>
    /// The game runs by this clock, so Pass changes the date under windows that are already open.
    /// </summary>
    private readonly MovedTime time = new(MovedTime.today);
    private readonly GameStage game;

    public OpenLobbyTests()
    {
        game = new(folder.path, toCity: true, clock: time, before: static preferences =>
        {
            foreach (string hero in (string[])["WREN", "ALDOUS", "SIGRUN"])
                preferences.SetInMap("collection_heroes", hero + "_LVL", "20");
            TutorialStorage.LearnAll(preferences);
            // The current month, so that no new one begins at the start and only the clock can
            // bring it.
            int month = PvpSeasonCalendar.GetSeasonAt((int)MovedTime.today.ToUnixTimeSeconds());
            foreach (
                (string key, int value) in ((string, int)[])
                    [("MU", 1), ("STC", 1), ("CUR", 35), ("MAR", 35), ("ASN", month), ("SOUP_DBLVL", 1)]
            )
                preferences.SetInMap("collection_pvp", key, value.ToString(CultureInfo.InvariantCulture));
            // SOUP is also the name of the object that OpenBonus clicks.
            preferences.SetInMap("collection_pvp", "DABI", "SOUP");
        });
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        // The tests of a new month rely on these 400: afterwards between 1 and 399 must be left.
        game.Services.Require<ICurrencyRepository>().AddIncome(UniversalIncome.Of(CurrencyIds.Glory, 400), notify: true, playSound: false);
        game.Services.Require<IPvpModeLobby>().Show();
        game.RunUntil(() => Top is PvpModeLobbyView { state: State.Opened });
    }

    private IWidget? Top => ((IWidgetsStatusProvider)game.Services.Require<UIManager>()).topWidget;

    public void Dispose()
    {
        // The game goes first, as it was started on the folder.
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_hero_who_joins_can_be_chosen_at_once()
    {
        game.Services.Require<IHeroesUnlocker>().Unlock("MOREL", 5);
        game.Run(.5f);
        PvpTeamsView teams = game.Stage.world.scenes.Find<PvpTeamsView>()!;
        // The avatars' objects are named after the heroes' ids, so the new one can be looked up in
        // the list already on show.
        Assert.Contains(teams.userHeroesScroll.content.sceneObject.FindAll<PvpHeroAvatar>(), static one => one.sceneObject.name == "MOREL");
    }

    [Fact]
    public void A_month_that_begins_behind_another_window_takes_its_glory_here_too()
    {
        // Covers the lobby, so that the month changes while another window is on top.
        game.Services.Require<IPvpRanksDisplay>().Show();
        game.RunUntil(() => Top is PvpRanksDisplayView);
        // No month has more than 31 days, so this crosses the end of a month from any date.
        time.Pass(TimeSpan.FromDays(31));
        game.Run(1);
        int glory = game.Services.Require<ICurrencyRepository>().GetCurrencyAmount(CurrencyIds.Glory);
        // Some glory must be taken, but not all of it.
        Assert.InRange(glory, 1, 399);
        Assert.Contains(
            glory.ToString(CultureInfo.InvariantCulture),
            game.Stage.world.scenes.Find<PvpModeLobbyRankInfoView>()!.gloryPoints.Get<Label>().text,
            StringComparison.Ordinal
        );
    }

    [Fact]
    public void A_gate_bonus_asks_for_no_place_that_the_player_has_taken_meanwhile()
    {
        // Written to storage with the lobby already open, so the bonus window passes only if it
        // goes by the present rank.
        game.Services.Require<IPvpRankStorage>().currentRank = 33;
        Assert.True(OpenBonus().upgradeButton.sceneObject.activeInHierarchy);
    }

    [Fact]
    public void No_gate_bonus_is_sold_for_a_month_that_is_over()
    {
        ICurrencyRepository money = game.Services.Require<ICurrencyRepository>();
        // Enough wood to pay with, so that a lack of it can't be what prevents the sale.
        money.AddIncome(UniversalIncome.Of(CurrencyIds.Wood, 200), notify: true, playSound: false);
        game.Services.Require<IPvpRankStorage>().currentRank = 33;
        DefendersBonusInfoView bonus = OpenBonus();
        int wood = money.GetCurrencyAmount(CurrencyIds.Wood);
        time.Pass(TimeSpan.FromDays(31));
        game.Run(1);
        // Clicks the place where the button was found before the month changed, whether or not it
        // still shows.
        game.Stage.Click(bonus.upgradeButton.sceneObject.rectangle.worldMiddle);
        game.Run(2);
        Assert.Equal(wood, money.GetCurrencyAmount(CurrencyIds.Wood));
        // The fallen glory proves that the new month did begin; without it, unchanged wood would
        // say nothing.
        Assert.InRange(money.GetCurrencyAmount(CurrencyIds.Glory), 1, 399);
    }

    /// <summary>
    /// Opens the choice of bonuses over the lobby, picks SOUP and returns the view with its upgrade
    /// button. A rank that should count has to be set before this call.
    /// </summary>
    private DefendersBonusInfoView OpenBonus()
    {
        game.Services.Require<IDefendersActiveBonusSelector>().Show();
        game.RunUntil(() => Top is DefendersBonusView { state: State.Opened });
        game.Run(1);
        game.Stage.Click(game.Stage.world.scenes.FindObject("SOUP")!.rectangle.worldMiddle);
        game.Run(1);
        return game.Stage.world.scenes.Find<DefendersBonusInfoView>()!;
    }
}
