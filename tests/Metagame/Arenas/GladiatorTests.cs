/*
 * Plays through bets on gladiator fights: placing, watching, settling, refusing, resting and the
 * free bet. Tests of windows and input run a GameStage, where state is prepared through
 * GladiatorModel or IGladiatorStorage and game.Run then lets the windows react. Tests of the rules
 * alone run a WindowlessGame and, where time matters, move its clock by hand. Each test saves into
 * its own FreshFolder, so no bet passes from one to another. The test of a killed game also uses
 * Look to note status and silver, and Settle to bring a bet to its end.
 */
using Viruzurive.BattleScene;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Arenas.Gladiators;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.City;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Arenas;

public sealed class GladiatorTests
{
    /// <summary>
    /// Must equal the silver that the first stake costs, since the expected sums are counted from
    /// it.
    /// </summary>
    private const int Stake = 100;

    /// <summary>The player comes home to a bet that isn't settled, or to a free one.</summary>
    [Theory]
    [InlineData("2", "1999999999")]
    [InlineData("0", "1")]
    public void Whoever_comes_home_is_told_about_his_bet(string status, string freeFrom)
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, before: preferences =>
        {
            // The save is written before the game starts, so that the game meets the bet while it
            // comes home.
            preferences.SetText("collection_buildings", """{"Colliseum_GL":"1"}""");
            preferences.SetText(
                "collection_gladiator",
                $$"""{"GSS_0":"{{status}}","GST_0":"CHAMPIONS_AND_FEAT","GSB_0":"SILVER","GSTS_0":"1","GSBS_0":"1","GSCF_0":"{{freeFrom}}"}"""
            );
            TutorialStorage.LearnAll(preferences);
        });
        List<string> read = [];
        game.RunUntil(
            () =>
            {
                // Whatever lies on top is noted and closed until the city is active. A window may
                // be noted twice if it outlives a key press, which is harmless, as the check asks
                // just whether it was seen.
                if (game.Services.Get<IWidgetsStatusProvider>()?.topWidget is Widget top and not IMetagameView)
                {
                    read.Add(top is MessageDialog message ? message.messageText.text : top.GetType().Name);
                    game.Stage.Press(top is GladiatorView ? Key.Escape : Key.Enter);
                }
                return game.Services.Get<ICityBuilderStatusProvider>() is { activated: true };
            },
            60
        );
        // Status 2 expects (true, false): the gladiator window and no word of a free bet. Status 0
        // expects the reverse.
        Assert.Equal(
            (status != "0", status == "0"),
            (read.Contains(nameof(GladiatorView)), read.Contains(Localization.Loc("arena/ID_GLADIATOR_FREE_BET_AVAILABLE")))
        );
    }

    /// <summary>
    /// The player bets, watches for a while and leaves. Wherever the game is killed on the way, the bet stands and is settled once.
    /// Killed before the end, it is fought anew, and the other side may win.
    /// </summary>
    [Fact]
    public void Wherever_a_bet_is_killed_it_costs_once_and_pays_once()
    {
        using FreshFolder folder = new();
        // Declared outside the block because the moments are examined after the first game has
        // been closed, when their folders are opened by new games.
        KeptMoments<Moment> moments;
        int before,
            after;
        using (GameStage game = LadderTests.Enter(folder.path))
        {
            before = LadderTests.Silver(game);
            GladiatorModel model = game.Services.Require<GladiatorModel>();
            model.StartSession();
            game.Services.Require<IGladiatorStorage>().SetBet("SILVER");
            game.Services.Require<IGladiatorStorage>().SetTeam("CHAMPIONS_AND_FEAT"); // nobody alone can be lucky against three
            moments = new(game, folder.path, () => Look(game));
            game.Services.Require<ArenaController>().ShowView("");
            game.Run(.6f);
            game.Stage.world.scenes.Find<ArenaView>()!.OnGladiatorPanelClick();
            game.Run(.6f);
            game.Stage.world.scenes.Find<GladiatorView>()!.bids[0].card.clicked!();
            game.Click("arena/ID_GLADIATOR_WATCH");
            // Waits for a battle that has loaded and has no winner yet, so that the player really
            // leaves in the middle of it.
            game.RunUntil(() => SceneManager.Context is { winner: null } && !game.Runner.isLoading, 60);
            SceneContext context = SceneManager.Context!;
            // The player is a mere onlooker, so both teams must be bots with an AI of their own.
            Assert.All(context.match.team1.units.Concat(context.match.team2.units), static unit =>
                Assert.True(unit.isBot && unit.aiNode is not null)
            );
            game.Click("ui/ID_STOP_WATCHING");
            game.RunUntil(() => SceneManager.Match is { winProcessed: true }, 60);
            game.Run(5);
            game.Stage.Press(Key.Enter); // he has read who has won
            game.RunUntil(() => SceneManager.Context is null, 60);
            // Silver is read after settling, because a win is paid when the status returns to
            // NOT_STARTED and not when the winner is known.
            Settle(game);
            after = LadderTests.Silver(game);
        }
        using KeptMoments<Moment> _ = moments;
        // A win returns the stake and as much again: from 1000 silver down to 900, then up to
        // 1100. After a loss it stays at 900.
        bool isWon = after == before + Stake;
        Assert.Equal(
            [
                GladiatorSessionStatus.NOT_STARTED,
                GladiatorSessionStatus.STARTED,
                isWon ? GladiatorSessionStatus.ATTACKERS_WON : GladiatorSessionStatus.DEFENDERS_WON,
                GladiatorSessionStatus.NOT_STARTED,
            ],
            moments.all.Select(moment => moment.State.Status)
        );
        // With 1000 silver and a win this is 1000, 900, 900, 1100. The stake goes at the very
        // moment the bet starts, so no kept moment shows one without the other.
        Assert.Equal([before, before - Stake, before - Stake, after], moments.all.Select(moment => moment.State.Silver));
        // The first moment precedes the bet, so there is nothing to settle in it.
        foreach ((Moment left, string place) in moments.all.Skip(1))
        {
            using GameStage game = LadderTests.Enter(place);
            // The last moment is settled already, and its silver must be right as soon as the game
            // is entered.
            if (left.Status != GladiatorSessionStatus.NOT_STARTED)
                Settle(game);
            int silver = LadderTests.Silver(game);
            // A fight killed midway may end the other way: 1100 and 900 add up to twice 1000. A
            // second charge or payment would break that sum. Once a winner has been saved, the
            // silver must come out exactly as in the first game.
            Assert.True(
                silver == after || left.Status == GladiatorSessionStatus.STARTED && silver + after == 2 * before,
                $"{left}: {silver}"
            );
        }
    }

    [Fact]
    public void Who_closes_the_window_after_his_bet_is_not_led_into_the_battle()
    {
        using FreshFolder folder = new();
        using GameStage game = LadderTests.Enter(folder.path);
        game.Services.Require<GladiatorModel>().StartSession();
        game.Services.Require<IGladiatorStorage>().SetBet("SILVER");
        game.Services.Require<ArenaController>().ShowView("");
        game.Run(.6f);
        game.Stage.world.scenes.Find<ArenaView>()!.OnGladiatorPanelClick();
        game.Run(.6f);
        Vector2 stake = WindowStage.Middle(game.Stage.world.scenes.Find<GladiatorView>()!.bids[0].card);
        // Press, release, Enter and Escape follow with no game.Run in between, which is what makes
        // the close race with the bet.
        game.Stage.machine.input.Post(InputRecord.Press(stake));
        game.Stage.machine.input.Post(InputRecord.Release(stake));
        game.Stage.Press(Key.Enter); // in the same slow frame, which brings the button for it
        game.Stage.Press(Key.Escape);
        // Stops at either outcome, so that being led into a battle fails at the assertion below
        // and not by running out of time. The comparison needs both results to be numbered above
        // STARTED.
        game.RunUntil(() =>
            game.Services.Require<IGladiatorStorage>().GetStatus() > (int)GladiatorSessionStatus.STARTED
            || game.Runner.currentRegime == GameRegime.Battle
        );
        Assert.Equal(GameRegime.CityBuilder, game.Runner.currentRegime);
    }

    [Fact]
    public void Whoever_sends_them_home_just_when_a_bet_becomes_free_keeps_it()
    {
        using FreshFolder folder = new();
        using GameStage game = LadderTests.Enter(folder.path);
        GladiatorModel model = game.Services.Require<GladiatorModel>();
        model.StartSession();
        game.Services.Require<GladiatorController>().Activate(null, null);
        game.Run(1);
        // Refusing asks first. The question stays open until ID_YES is clicked below, and the free
        // bet arrives in the meantime.
        game.Stage.world.scenes.Find<GladiatorView>()!.OnRefuseClick();
        game.Run(1);
        // The stamp lies 1 second ahead and the next run lasts 2, so the bet becomes free while
        // the question is still unanswered. Set any earlier, it would test an ordinary refusal.
        game.Services.Require<IGladiatorStorage>().SetFreeCooldownStamp(game.Services.Require<IClock>().gameTime + 1);
        game.Run(2);
        game.Click("ui/ID_YES");
        game.Run(1);
        // A refusal given when the free stake is already chosen uses it up, as
        // They_rest_after_some_fights_and_one_bet_a_day_is_free shows. This one was asked for
        // before, so the stake must survive.
        Assert.True(model is { isFreeBetChosen: true } && model.IsFreeBetAvailable());
    }

    [Fact]
    public void A_stake_can_be_chosen_while_they_rest()
    {
        using FreshFolder folder = new();
        using GameStage game = LadderTests.Enter(folder.path);
        GladiatorModel model = game.Services.Require<GladiatorModel>();
        // Refusing without a free stake starts the rest, which the window must then show.
        model.RefuseSession();
        game.Services.Require<IGladiatorStorage>().SetBet("SILVER");
        game.Services.Require<GladiatorController>().Activate(null, null);
        game.Run(1);
        GladiatorView window = game.Stage.world.scenes.Find<GladiatorView>()!;
        Vector2 stake = window.bids[0].card.rectangle.worldMiddle;
        game.Stage.Click(stake);
        game.Stage.Click(stake); // a double click doesn't take it back
        game.Run(.2f);
        // The choice is kept, but the cooldown stands where the buttons would be.
        Assert.Equal(
            (GladiatorBetSelectionStatus.BET1, true, false),
            (model.GetBetSelectionStatus(), window.cooldownGroup.active, window.buttonsGroup.active)
        );
    }

    [Fact]
    public void Holding_a_gladiator_shows_his_whole_card_and_chooses_no_side()
    {
        using FreshFolder folder = new();
        using GameStage game = LadderTests.Enter(folder.path);
        GladiatorModel model = game.Services.Require<GladiatorModel>();
        model.StartSession();
        game.Services.Require<GladiatorController>().Activate(null, null);
        game.Run(1);
        GladiatorView window = game.Stage.world.scenes.Find<GladiatorView>()!;
        // A defender is held on purpose: ATTACKERS is the side chosen beforehand, so a hold
        // mistaken for a click would show as a change of side.
        game.Stage.Hold(window.defenders.portraits[0].sceneObject.rectangle.worldMiddle, 1);
        game.Run(.6f);
        Assert.Equal(
            (nameof(HeroFullInfoView), GladiatorTeamSelectionStatus.ATTACKERS),
            (game.Services.Require<IWidgetsStatusProvider>().topWidget?.GetType().Name, model.GetTeamSelectionStatus())
        );
    }

    [Fact]
    public void They_rest_after_some_fights_and_one_bet_a_day_is_free()
    {
        const int Now = 1_767_290_400;
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, Now);
        GladiatorModel model = game.Get<GladiatorModel>();
        IGameConfig lengths = game.Get<IConfigsRepository>().GetConfig<IGameConfig>("")!;
        HashSet<string> pairs = [];
        model.StartSession();
        for (int bet = 0; bet < lengths.gladiatorRepeat; bet++)
        {
            // Add returns false for a pair seen before, so every bet before the rest must bring
            // new gladiators, with no waiting between them.
            Assert.Equal((true, 0), (pairs.Add(model.GetPair()!.id), model.GetActionTimeLeft()));
            Bet(GladiatorBetSelectionStatus.BET1);
        }
        // The last allowed bet starts the full rest, and the free bet isn't due yet.
        Assert.Equal((lengths.gladiatorCooldown, false), (model.GetActionTimeLeft(), model.IsFreeBetAvailable()));

        game.clock.Pass(lengths.gladiatorFreeCooldown + 1);
        Assert.True(model.isFreeBetChosen && model.GetActionTimeLeft() < 0);
        // AssertFreeBetIsGone reads this variable when it is called, so it must hold the time left
        // just before the free stake goes. That is why it is read again after the clock has moved.
        int rested = model.GetCooldownTimeLeft();
        model.RefuseSession(); // takes the free stake with it, and nothing else
        AssertFreeBetIsGone();
        game.clock.Pass(lengths.gladiatorFreeCooldown + 1);
        rested = model.GetCooldownTimeLeft();
        Bet(GladiatorBetSelectionStatus.BET_FREE);
        AssertFreeBetIsGone();
        model.RefuseSession();
        // With no free stake left to give up, the same refusal now starts the whole rest anew.
        Assert.Equal(lengths.gladiatorCooldown, model.GetCooldownTimeLeft());

        void AssertFreeBetIsGone() =>
            Assert.Equal(
                (GladiatorBetSelectionStatus.NONE, lengths.gladiatorFreeCooldown, rested),
                (model.GetBetSelectionStatus(), model.GetFreeCooldownTimeLeft(), model.GetCooldownTimeLeft())
            );

        // Loses a bet without a fight by writing the result straight into the model. StartSession
        // then brings the next pair or, after the last allowed bet, the rest.
        void Bet(GladiatorBetSelectionStatus stake)
        {
            model.SetBetSelectionStatus(stake);
            model.PlaceBet();
            model.SetSessionStatus(GladiatorSessionStatus.DEFENDERS_WON);
            model.StartSession();
        }
    }

    [Theory]
    [InlineData(GladiatorSessionStatus.NOT_STARTED, 0)]
    [InlineData(GladiatorSessionStatus.STARTED, Stake)]
    [InlineData(GladiatorSessionStatus.ATTACKERS_WON, 2 * Stake)]
    [InlineData(GladiatorSessionStatus.DEFENDERS_WON, 0)]
    public void A_bet_on_somebody_who_has_left_the_game_is_paid_back(GladiatorSessionStatus left, int paid)
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_767_290_400);
        GladiatorModel model = game.Get<GladiatorModel>();
        model.StartSession();
        game.Get<IGladiatorStorage>().SetBet("SILVER");
        game.Get<IGladiatorStorage>().SetTeam("NOBODY");
        model.SetBetSelectionStatus(GladiatorBetSelectionStatus.BET1);
        model.SetTeamSelectionStatus(GladiatorTeamSelectionStatus.ATTACKERS);
        // PlaceBet is never called, so no silver has been taken. What ReplaceUnknown adds is the
        // whole difference: 100 for a bet still running, 200 for one already won.
        model.SetSessionStatus(left);
        int before = game.Get<ICurrencyRepository>().GetCurrencyAmount("res1");
        model.ReplaceUnknown();
        // The second call must pay nothing, since the first has left a known pair and no bet.
        model.ReplaceUnknown();
        Assert.Equal(
            (before + paid, GladiatorSessionStatus.NOT_STARTED, true),
            (game.Get<ICurrencyRepository>().GetCurrencyAmount("res1"), model.GetSessionStatus(), model.GetPair() is not null)
        );
    }

    /// <summary>He hears of his free bet before he has seen any gladiators, or the two whom he had picked have left the game.</summary>
    [Theory]
    [InlineData(false, GladiatorSessionStatus.NOT_STARTED)]
    [InlineData(true, GladiatorSessionStatus.NOT_STARTED)]
    [InlineData(true, GladiatorSessionStatus.STARTED)]
    public void A_free_bet_waits_until_a_fight_has_used_it_up(bool hasBeenThere, GladiatorSessionStatus left)
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_767_290_400);
        GladiatorModel model = game.Get<GladiatorModel>();
        if (hasBeenThere)
            model.StartSession();
        game.clock.Pass(game.Get<IConfigsRepository>().GetConfig<IGameConfig>("")!.gladiatorFreeCooldown + 1);
        Assert.True(model.isFreeBetChosen);
        // Set after the free stake was chosen, so STARTED stands for a free bet whose fight never
        // ended. It must come back unused.
        model.SetSessionStatus(left);
        if (hasBeenThere)
            game.Get<IGladiatorStorage>().SetTeam("NOBODY");
        model.ReplaceUnknown();
        Assert.Equal(
            (GladiatorSessionStatus.NOT_STARTED, true, true, true),
            (model.GetSessionStatus(), model.GetPair() is not null, model.isFreeBetChosen, model.IsFreeBetAvailable())
        );
    }

    [Fact]
    public void Neither_side_is_a_safe_bet()
    {
        const int Fights = 60;
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_767_290_400);
        IGladiatorConfig config = game.Get<IConfigsRepository>().GetConfig<IGladiatorConfig>("")!;
        // Of 60 fights the counted side must win 12 to 48, both included. The bounds are
        // symmetrical, so it doesn't matter which side Decide reports. The seeds run in parallel,
        // so Decide must not rely on state shared between calls.
        Assert.All(config.pairs, static pair =>
            Assert.InRange(
                Enumerable.Range(1, Fights).AsParallel().Count(seed => GladiatorFight.Decide(pair, seed)),
                Fights / 5,
                Fights * 4 / 5
            )
        );
    }

    /// <summary>
    /// Gives null while the game has no storage or currency yet, as there is nothing to note then.
    /// </summary>
    private static Moment? Look(GameStage game) =>
        game.Services.Get<IGladiatorStorage>() is not { } storage || game.Services.Get<ICurrencyRepository>() is null
            ? null
            : new((GladiatorSessionStatus)storage.GetStatus(), LadderTests.Silver(game));

    /// <summary>
    /// Closes all windows that open until the bet is settled. Its result opens by itself after the fight, or later where the player bets.
    /// </summary>
    private static void Settle(GameStage game)
    {
        // A missing model counts as unsettled, so the loop also waits through loading. It goes in
        // steps of half a second and gives up after 120 seconds of the stage's real time.
        for (
            double end = game.Stage.world.time.realNow + 120;
            game.Services.Get<GladiatorModel>()?.GetSessionStatus() != GladiatorSessionStatus.NOT_STARTED;
            game.Run(.5f)
        )
        {
            if (game.Stage.world.time.realNow > end)
                throw new TimeoutException("The bet isn't settled.");
            // With no window over the main screen the result might never show itself, so the
            // gladiator window is opened to bring it up.
            if (game.Services.Get<IWidgetsStatusProvider>()?.topWidget is IMetagameView)
                game.Services.Get<IGladiatorController>()?.Activate(null, null);
            game.Stage.Press(Key.Enter);
        }
    }

    /// <summary>
    /// Being a record, it compares by status and silver and prints both in the failure message.
    /// </summary>
    private sealed record Moment(GladiatorSessionStatus Status, int Silver);
}
