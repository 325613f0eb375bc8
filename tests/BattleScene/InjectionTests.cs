/*
 * Checks what a battle reports to the injection that set it up and to the handler of skin events.
 * Told and Skins derive from DefaultBattleInjection, write down what they hear and otherwise keep
 * the default behaviour, so that the battle runs as usual. Two of the tests don't fight to the end
 * but set the winner in the context and end the turn, which makes the battle notice its result.
 */
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Skins;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Tests.BattleScene;

public sealed class InjectionTests
{
    /// <summary>Every kind of battle relies on being told of its events in this order.</summary>
    [Fact]
    public void Whoever_has_set_up_a_battle_hears_of_it_in_order()
    {
        Told told = new();
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["POACHER"],
            },
            told
        );
        battle.RunUntil(() => told.calls.Contains("start finished"));
        // The win is declared by hand. It is noticed when the turn ends, so the next call has to
        // follow it.
        battle.Scene.context.winner = battle.Scene.match.team1;
        battle.Scene.uiGameHud.TurnEndInstant();
        // Enter is pressed on every pass to get through whatever waits for the player after the
        // win, until the scene is gone. The check before the press keeps it from reaching a battle
        // that has already been left.
        battle.RunUntil(() =>
        {
            if (SceneManager.Get is not null)
                battle.Stage.Press(Key.Enter);
            return SceneManager.Get is null;
        });
        Assert.Equal(
            [
                "initialized",
                "unit WREN",
                "unit POACHER",
                "start",
                "introduction",
                "level started",
                "round 1",
                "start finished",
                "won",
                "pause hidden",
                "victory?",
                "result",
                "reward",
                "left without a battle",
            ],
            told.calls
        );
    }

    /// <summary>
    /// The player's last hero falls, and then, in the same turn, the last enemy. The player has won, and nobody has to be revived.
    /// </summary>
    [Fact]
    public void Who_falls_before_the_last_enemy_has_won()
    {
        Told told = new();
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["POACHER"],
            },
            told
        );
        battle.Scene.status.OnStartRevive = () => told.calls.Add("revived");
        // Both facts are set before the turn ends, so the code there has to choose between a
        // revival and a win, and the win must come first.
        battle.Scene.context.teamToRevive = battle.Scene.match.team1;
        battle.Scene.context.winner = battle.Scene.match.team1;
        // No time is run afterwards: the win has to be reported before this call returns.
        battle.Scene.uiGameHud.TurnEndInstant();
        Assert.Contains("won", told.calls);
        Assert.DoesNotContain("revived", told.calls);
    }

    [Fact]
    public void Tasks_for_skins_hear_whom_a_cast_has_killed()
    {
        Skins skins = new();
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["POACHER", "SQUIRE"],
            },
            skins
        );
        Unit wren = battle.Scene.match.team1.units[0],
            poacher = battle.Scene.match.team2.units[0];
        // The poacher needs a free cell next to WREN to be in reach. With 1 hit point left he dies
        // of any damage.
        poacher.SetPos(wren.pos.GetNeighbours().First(battle.Scene.match.ground.IsUnitPassable));
        (poacher.hp, wren.air) = (1, 9);
        // The checks follow without running any time, so both events must have been sent when
        // StartRoutine returns.
        battle.Scene.StartRoutine(battle.Scene.steps.Cast(wren, wren.spells[0], poacher.cell));
        Assert.Equal(("WREN", "POACHER"), skins.heard.OfType<UnitDeadEvent>().Select(dead => (dead.killer.id, dead.victim.id)).First());
        // One cast has to give exactly one such event. The squire survives and must not be listed
        // in it.
        Assert.Equal(["POACHER"], Assert.Single(skins.heard.OfType<MultiDamageEvent>()).deadEnemies.Select(enemy => enemy.id));
    }

    private sealed class Skins : DefaultBattleInjection, IHeroSkinEventHandler
    {
        public List<IHeroSkinEvent> heard { get; } = [];

        public void OnEvent(IHeroSkinEvent happened) => heard.Add(happened);

        protected override void DoInitialization(IGameServicesProvider services)
        {
            // The base sets up its own services first, and then this object registers itself as
            // the one handler of skin events for the battle.
            base.DoInitialization(services);
            services.Register<IHeroSkinEventHandler>(this, GameData.Battle);
        }
    }

    /// <summary>
    /// Each override notes a word and then hands over to the base class. Leaving out the call to
    /// the base would change the battle whose order is being tested.
    /// </summary>
    private sealed class Told : DefaultBattleInjection
    {
        public readonly List<string> calls = [];

        public override void StartGame() => Tell("start", base.StartGame);

        public override void OnLevelStarted() => Tell("level started", base.OnLevelStarted);

        public override void GameStartSequenceFinished() => Tell("start finished", base.GameStartSequenceFinished);

        public override void OnStartNewRound(int roundNumber) => Tell($"round {roundNumber}", () => base.OnStartNewRound(roundNumber));

        public override void RegisterBattleUnit(Unit unit) => Tell("unit " + unit.name, () => base.RegisterBattleUnit(unit));

        public override void HidePauseView() => Tell("pause hidden", base.HidePauseView);

        public override void ProcessWinBattleResult(Context context) => Tell("won", () => base.ProcessWinBattleResult(context));

        public override void ProcessSuccessBattleResult(Action<bool> resultAppliedCallback) =>
            Tell("result", () => base.ProcessSuccessBattleResult(resultAppliedCallback));

        protected override void DoInitialization(IGameServicesProvider services) =>
            Tell("initialized", () => base.DoInitialization(services));

        /// <summary>
        /// The word depends on whether an injection is still current at this moment. The expected
        /// list demands that it has been removed before the battle is left.
        /// </summary>
        protected override void DoLeaveBattle() => Tell(current is null ? "left without a battle" : "left", base.DoLeaveBattle);

        public override IEnumerator ShowStartNotification(NotificationHelper notification)
        {
            // This method isn't an iterator itself, so the word is noted at the call and not only
            // when the returned sequence is first advanced.
            calls.Add("introduction");
            return base.ShowStartNotification(notification);
        }

        public override bool IsVictory(Team winner)
        {
            calls.Add("victory?");
            return base.IsVictory(winner);
        }

        public override IRewardInfo? GetBattleRewardInfo()
        {
            calls.Add("reward");
            return base.GetBattleRewardInfo();
        }

        /// <summary>
        /// The word is noted before the base runs. Events that the base raises in turn therefore
        /// come later in the list than the one that caused them.
        /// </summary>
        private void Tell(string what, Action then)
        {
            calls.Add(what);
            then();
        }
    }
}
