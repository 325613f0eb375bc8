/*
 * Checks the lessons and tips of a battle on a small stage with one hero and one enemy, without
 * running the whole tutorial. Each test fills a GameServicesProvider with just the services that
 * its tasks or events look up, then drives them through the scene's status events. Two tests let
 * the battle run and perform lesson tasks in it. The other two enter with starts: false, set the
 * active unit and raise the signals by hand, so that they decide when each one comes and whether
 * there is a winner by then.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Pause;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Metagame.Lessons;
using Viruzurive.Metagame.Lessons.InBattle;
using Viruzurive.Tests.BattleScene;

namespace Viruzurive.Tests.Metagame.Lessons;

public sealed class BattleTipsTests
{
    [Fact]
    public void A_lesson_finds_the_first_cell_that_it_has_named_itself_and_none_that_an_earlier_one_called_so()
    {
        using BattleStage battle = Enter();
        SceneManager scene = battle.Scene;
        GroundCell[] cells = scene.match.ground.cells;
        // Cells without a token count as one kind here, because their null id is distinct as well.
        // More than three kinds therefore means at least three different tokens.
        battle.RunUntil(() => cells.DistinctBy(cell => cell.token?.tokenId).Count() > 3);
        GameServicesProvider services = new();
        services.Register(scene.status, GameData.Battle);
        // OfType drops the null ids of empty cells.
        string[] tokens = [.. cells.Select(cell => cell.token?.tokenId).OfType<string>().Distinct()];

        // Every pass gives the same name to a cell with another token. Only the last may keep it,
        // or a lesson would point at the cell of an earlier one.
        foreach (string token in tokens)
            new MarkTokenCellWithNameTask(services, token + ":lesson cell").HandleUserActions();
        GroundCell named = Assert.Single(cells, cell => scene.groundView.GetCellView(cell)?.tokenRoot.name == "lesson cell");
        Assert.Equal(tokens[^1], named.token!.tokenId);
        // Several cells may hold this token; the first in the order of the ground's cells is the
        // one to be named.
        Assert.Equal(cells.First(cell => cell.token?.tokenId == tokens[^1]), named);

        // Nobody hides it, until the player has answered.
        Assert.True(scene.groundView.GetTokenById(named.token.id)!.isPointedAt);
        // Raising PopupEvent plays the part of the player's answer.
        scene.status.PopupEvent!();
        Assert.DoesNotContain(scene.groundView.tokens.Values, token => token.isPointedAt);
    }

    [Fact]
    public void A_turn_that_a_lesson_ends_leaves_no_marked_cells()
    {
        using BattleStage battle = Enter();
        SceneManager scene = battle.Scene;
        // The active unit and its cell are read below, so somebody has to be on turn first.
        battle.RunUntil(() => scene.context.control is not null);
        GameServicesProvider services = new();
        services.Register(scene.status, GameData.Battle);
        scene.status.EnableTutorialController(true);
        GroundCell from = scene.context.activeUnit!.cell!;
        // A passable neighbour, one step away. The task takes it as text, so a cell at x 3 and y 2
        // becomes "3.2".
        IntVector2 to = scene.match.ground.cells.First(cell => cell.IsUnitPassable() && cell.GetDistance(from) == 1).pos;

        Do(new DoMoveUnitTask(services, $"{to.x}.{to.y}"));
        Assert.Contains(scene.groundView.passableCellViews, IsMarked);
        Do(new DoTurnEndTask(services));
        Assert.DoesNotContain(scene.groundView.passableCellViews, IsMarked);

        void Do(TutorialTask task)
        {
            // The handler is attached before the task begins, so that a task which completes at
            // once is noticed, too.
            bool isDone = false;
            task.OnCompleted += () => isDone = true;
            task.HandleUserActions();
            battle.RunUntil(() => isDone);
        }

        static bool IsMarked(GroundCellView view) => view.art._moveMarker.isShown;
    }

    [Fact]
    public void A_tip_comes_at_the_first_sign_but_not_over_a_victory()
    {
        using BattleStage battle = Enter(starts: false);
        SceneManager scene = battle.Scene;
        battle.Preferences.SetInt(ITutorialStorage.FirstBattleKey, 1);
        GameServicesProvider services = new();
        services.Register(scene.status, GameData.Battle);
        services.Register(battle.Preferences, GameData.Permanent);
        // One cell carries the signs for three tips: a penalty, a gain of moves and a tactical
        // decrease. The fourth tip waits for OnMovepointsRefill instead.
        scene.match.ground.cells[0].landscapeObject = new()
        {
            penalty = 1,
            moveChange = 1,
            isTacticalCell = true,
            action = TacticalCellAction.decrease,
        };
        BattleBaseEvent[] tips =
        [
            new BattleDamageCellFoundEvent(services),
            new BattleSpecualCellFoundEvent(services, "MOVE_INCREASE"),
            new BattleTacticalCellEvent(services, "decrease:hitpoints"),
            new BattleMovepointsRefillEvent(services),
        ];
        int told = 0;
        foreach (BattleBaseEvent tip in tips)
            tip.OnRaised += () => told++;
        scene.context.SetActiveUnit(scene.match.team2.units[0]);

        // The level is announced twice, yet three tips make three and not six: none of them is
        // told again.
        for (int i = 0; i < 2; i++)
            scene.status.LevelStarted("meadow_ford");
        Assert.Equal(3, told);
        // With a winner the refill tip stays silent, and the count remains 3. It isn't used up by
        // that: once the winner is cleared, the same signal brings it to 4.
        scene.context.winner = scene.match.team1;
        scene.status.OnMovepointsRefill!();
        Assert.Equal(3, told);
        scene.context.winner = null;
        scene.status.OnMovepointsRefill!();
        Assert.Equal(4, told);
    }

    /// <summary>The pause may close because the battle ends, and a battle may go on from its last blow.</summary>
    [Fact]
    public void No_tip_that_had_to_wait_comes_over_the_result()
    {
        using BattleStage battle = Enter(starts: false);
        SceneManager scene = battle.Scene;
        battle.Preferences.SetInt(ITutorialStorage.FirstBattleKey, 1);
        // The pause is open from the beginning, so a tip that is due has to wait for it to close.
        Pause pause = new() { isShown = true };
        GameServicesProvider services = new();
        services.Register(scene.status, GameData.Battle);
        services.Register(battle.Preferences, GameData.Permanent);
        services.Register<IPauseController>(pause, GameData.Battle);
        scene.match.ground.cells[0].landscapeObject = new() { penalty = 1 };
        BattleMovepointsRefillEvent seen = new(services);
        BattleDamageCellFoundEvent found = new(services);
        int told = 0;
        seen.OnRaised += () => told++;
        found.OnRaised += () => told++;
        scene.context.SetActiveUnit(scene.match.team2.units[0]);

        // The order matters. The refill comes during the pause, the battle is won, and only then
        // does Hide raise OnViewClosed, so the winner has to be considered when the wait ends and
        // not just when the sign came. LevelStarted then offers the penalty cell to a battle that
        // is already decided.
        scene.status.OnMovepointsRefill!();
        scene.context.winner = scene.match.team1;
        pause.Hide();
        scene.status.LevelStarted("meadow_ford");
        Assert.Equal(0, told);
    }

    private static BattleStage Enter(bool starts = true) =>
        new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["POACHER"],
            },
            starts: starts
        );

    /// <summary>
    /// A pause without a view, which the test opens and closes itself.
    /// </summary>
    private sealed class Pause : IPauseController
    {
        public event Action? OnViewClosed;

        public bool isShown { get; set; }

        public void Show() => isShown = true;

        /// <summary>
        /// The flag is cleared before the event, so listeners who ask isShown already find the
        /// pause closed.
        /// </summary>
        public void Hide()
        {
            isShown = false;
            OnViewClosed?.Invoke();
        }

        public void EnableGladiatorMode() { }
    }
}
