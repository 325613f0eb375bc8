/*
 * Covers how a battle's end is staged: the slowed last blow, the cheering winners, the victory
 * banner and the camera's place for them. One test plays the way from the killing cast to the
 * player's press, while the others start Celebration or WinSequence directly. Begin gives them a
 * battle that has not been started, with two player units against one enemy.
 */
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Sequences;

namespace Viruzurive.Tests.BattleScene;

public sealed class GreatMomentsTests
{
    [Fact]
    public void The_last_blow_is_slow_and_the_winners_cheer_until_the_player_goes_on()
    {
        using BattleStage battle = Begin();
        SceneManager scene = battle.Scene;
        Unit striker = scene.match.team1.units[0],
            last = scene.match.team2.units[0];
        // The last enemy is put beside the striker and left with one hit point, so that this cast
        // decides the battle.
        last.SetPos(striker.pos + new IntVector2(1, 0));
        (last.hp, striker.air) = (1, 9);
        scene.uiStats.SynchAll();

        Routine cast = scene.StartRoutine(scene.steps.Cast(striker, striker.spells.First(spell => spell.id == "WREN_TWIN_CUT"), last.cell));
        // The slow motion has to be seen first and be gone when the cast ends, so the order of
        // these two waits matters.
        battle.RunUntil(() => scene.world.time.scale < 1);
        battle.RunUntil(() => cast.ended);
        Assert.Equal(1, scene.world.time.scale);
        scene.uiGameHud.TurnEndInstant();
        NotificationBase banner = scene.uiManager.Notification.victory;
        battle.RunUntil(() => banner.canvasGroup.alpha == 1);
        // Eight seconds after the banner is fully shown, the winners must still be cheering in a
        // loop.
        battle.Run(8);

        foreach (Unit winner in scene.match.team1.units)
            Assert.True(
                scene.groundView.GetUnitById(winner)!.animator.shown.current is { loop: true, isEnded: false, animation.name: "win_front" },
                winner.name
            );
        Assert.Equal(0, scene.uiGameHud.Get<CanvasGroup>().alpha);
        battle.Drag(new Vector2(640, 360));
        battle.RunUntil(() => banner.canvasGroup.alpha == 0);
    }

    /// <summary>The banner lies below the winners, and at the field's nearest corner there is nothing below it.</summary>
    [Fact]
    public void Winners_at_the_edge_stand_above_the_banner_with_little_void_beneath()
    {
        using BattleStage battle = Begin("ash_crown");
        SceneManager scene = battle.Scene;
        // Sorted by y minus x, smallest first: a cell at (5,0) counts -5 and comes before (0,5)
        // with 5.
        IntVector2[] nearest =
        [
            .. scene
                .match.ground.cells.Where(static cell => cell.IsPassable(true))
                .OrderBy(static cell => cell.pos.y - cell.pos.x)
                .Select(static cell => cell.pos),
        ];
        for (int i = 0; i < scene.match.team1.units.Count; i++)
            scene.groundView.GetUnitById(scene.match.team1.units[i])!.SetPos(nearest[i]);
        new Celebration(scene).Begin(scene.match.team1, isOurs: true);
        battle.Run(1);
        float height = scene.cameras.main.pixelSize.Y;
        // On a screen 720 high, the winner must stand above about 266, and the lower bound of the
        // field must lie between -144 and 7.
        Assert.True(battle.Place(nearest[0]).Y / height > .37f);
        Assert.InRange(scene.cameras.main.WorldToScreen(new(0, scene.gameCamera.GetBoundings().Bottom)).Y / height, -.2f, .01f);
    }

    [Fact]
    public void The_winners_cheer_also_when_the_player_has_bet_on_the_others()
    {
        using BattleStage battle = Begin();
        SceneManager scene = battle.Scene;
        // The winner is set to the second team while the sequence is started with the first, and
        // the cheering must follow the context's winner.
        scene.context.winner = scene.match.team2;
        new WinSequence(scene.match.team1).Start();
        battle.Run(3);
        Assert.Equal("win_front", scene.groundView.GetUnitById(scene.match.team2.units[0])!.animator.shown.current?.animation.name);
    }

    private static BattleStage Begin(string map = "meadow_ford") =>
        new(
            new()
            {
                levelName = map,
                player = ["WREN", "ALDOUS"],
                enemy = ["VILLAGE_GUARD"],
            },
            starts: false
        );
}
