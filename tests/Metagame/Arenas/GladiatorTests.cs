using Viruzurive.PlayerView.MainScreen;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Engine.Input;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Arenas.Gladiators;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Arenas;

public sealed class GladiatorTests
{
    private const int Stake = 100;

    /// <summary>
    /// The player bets, watches his side win and gets twice his stake. Wherever the game is killed on the way, the bet stands and is
    /// settled once.
    /// </summary>
    [Fact]
    public void Wherever_a_bet_is_killed_it_costs_once_and_pays_once()
    {
        using FreshFolder folder = new();
        KeptMoments<Moment> moments;
        int before;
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
            game.RunUntil(() => SceneManager.Context is { winner: null } && !game.Runner.isLoading, 60);
            SceneContext context = SceneManager.Context!;
            Assert.All(context.match.team1.units.Concat(context.match.team2.units), static unit =>
                Assert.True(unit.isBot && unit.aiNode is not null)
            );
            foreach (Unit enemy in context.match.team2.units)
                enemy.hp = 1;
            game.Click("ui/ID_STOP_WATCHING");
            game.RunUntil(() => SceneManager.Context is null, 100_000); // he is home without another click
            Settle(game);
        }
        using KeptMoments<Moment> _ = moments;
        Assert.Equal(
            [
                GladiatorSessionStatus.NOT_STARTED,
                GladiatorSessionStatus.STARTED,
                GladiatorSessionStatus.ATTACKERS_WON,
                GladiatorSessionStatus.NOT_STARTED,
            ],
            moments.all.Select(moment => moment.State.Status)
        );
        Assert.Equal([before, before - Stake, before - Stake, before + Stake], moments.all.Select(moment => moment.State.Silver));
        foreach ((Moment left, string place) in moments.all.Skip(1))
        {
            using GameStage game = LadderTests.Enter(place);
            if (left.Status != GladiatorSessionStatus.NOT_STARTED)
                Settle(game);
            int silver = LadderTests.Silver(game);
            // If the game was killed before the fight's end, the fight is played anew and the other side may win.
            Assert.True(
                silver == before + Stake || left.Status == GladiatorSessionStatus.STARTED && silver == before - Stake,
                $"{left}: {silver}"
            );
        }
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
            Assert.Equal((true, 0), (pairs.Add(model.GetPair()!.id), model.GetActionTimeLeft()));
            Bet(GladiatorBetSelectionStatus.BET1);
        }
        Assert.Equal((lengths.gladiatorCooldown, false), (model.GetActionTimeLeft(), model.isFreeBetAvailable));

        game.clock.Pass(lengths.gladiatorFreeCooldown + 1);
        Assert.True(model.isFreeBetChosen && model.GetActionTimeLeft() < 0);
        model.RefuseSession();
        Assert.Equal((true, lengths.gladiatorCooldown), (model.isFreeBetChosen, model.GetCooldownTimeLeft())); // he still has it, and needn't wait for it
        Bet(GladiatorBetSelectionStatus.BET_FREE);
        Assert.Equal(
            (GladiatorBetSelectionStatus.NONE, lengths.gladiatorFreeCooldown, lengths.gladiatorCooldown),
            (model.betSelection, model.GetFreeCooldownTimeLeft(), model.GetActionTimeLeft())
        );

        void Bet(GladiatorBetSelectionStatus stake)
        {
            model.betSelection = stake;
            model.PlaceBet();
            model.sessionStatus = GladiatorSessionStatus.DEFENDERS_WON;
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
        (model.betSelection, model.teamSelection, model.sessionStatus) = (
            GladiatorBetSelectionStatus.BET1,
            GladiatorTeamSelectionStatus.ATTACKERS,
            left
        );
        int before = game.Get<ICurrencyRepository>().GetCurrencyAmount("res1");
        model.ReplaceUnknown();
        model.ReplaceUnknown();
        Assert.Equal(
            (before + paid, GladiatorSessionStatus.NOT_STARTED, true),
            (game.Get<ICurrencyRepository>().GetCurrencyAmount("res1"), model.sessionStatus, model.GetPair() is not null)
        );
    }

    [Fact]
    public void Neither_side_is_a_safe_bet()
    {
        const int Fights = 60;
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_767_290_400);
        IGladiatorConfig config = game.Get<IConfigsRepository>().GetConfig<IGladiatorConfig>("")!;
        Assert.All(config.pairs, static pair =>
            Assert.InRange(
                Enumerable.Range(1, Fights).AsParallel().Count(seed => GladiatorFight.Decide(pair, seed)),
                Fights / 5,
                Fights * 4 / 5
            )
        );
    }

    private static Moment? Look(GameStage game) =>
        game.Services.Get<IGladiatorStorage>() is not { } storage || game.Services.Get<ICurrencyRepository>() is null
            ? null
            : new((GladiatorSessionStatus)storage.GetStatus(), LadderTests.Silver(game));

    /// <summary>Closes whatever opens: the bet's result, by itself after the fight, and later where one bets.</summary>
    private static void Settle(GameStage game)
    {
        for (
            double end = game.Stage.world.time.realNow + 120;
            game.Services.Get<GladiatorModel>()?.sessionStatus != GladiatorSessionStatus.NOT_STARTED;
            game.Run(.5f)
        )
        {
            if (game.Stage.world.time.realNow > end)
                throw new TimeoutException("The bet isn't settled.");
            if (game.Services.Get<IWidgetsStatusProvider>()?.topWidget is IMetagameView)
                game.Services.Get<IGladiatorController>()?.Activate(null, null);
            game.Stage.Press(Key.Enter);
        }
    }

    private sealed record Moment(GladiatorSessionStatus Status, int Silver);
}
