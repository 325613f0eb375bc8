/*
 * Drives the cheat panel of a one-against-one battle by clicks and reads the effect from the
 * rules' own state, then checks that without the development flag there is no panel and the cheat
 * keys change nothing. Open starts the battle and returns once the player has control; OpenPanel
 * needs such a battle, and a development one, since it takes the panel for granted. Told notes
 * which result the battle reports at its end.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Tools;
using Viruzurive.BattleView.Touch;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Tests.BattleScene.Tools;

/// <summary>The developers' panel over a battle.</summary>
public sealed class BattleCheatsTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_battle_ends_as_one_likes(bool isWon)
    {
        Told told = new();
        using BattleStage battle = Open(told, isDevelopment: true);
        UiGameHudCheat panel = OpenPanel(battle);
        Unit unit = battle.Scene.context.activeUnit!;
        Press(battle, panel.resourcesBtn);
        Assert.Equal(99, unit.fire);
        Press(battle, isWon ? panel.winBtn : panel.loseBtn);
        // isWon stays null until one of the two result methods is called, so the wait ends with
        // either result and the next line can tell a wrong one from a right one.
        battle.RunUntil(() => told.isWon is not null);
        Assert.Equal(isWon, told.isWon);
    }

    [Fact]
    public void Anybody_is_put_on_any_free_cell()
    {
        using BattleStage battle = Open(new Told(), isDevelopment: true);
        SceneManager scene = battle.Scene;
        Press(battle, OpenPanel(battle).moveBtn);
        Unit enemy = scene.match.team2.units[0];
        GroundCell free = scene.match.ground.cells.Last(static cell => cell.IsUnitPassable());
        // Both clicks go straight to the context, first the unit to be moved and then its new
        // cell, so neither cell has to be in view on the screen.
        scene.context.OnCellClick(scene.groundView.GetCellView(enemy.cell)!);
        scene.context.OnCellClick(scene.groundView.GetCellView(free)!);
        Assert.Equal(free.pos, enemy.pos);
        // The move mode must hand control back to the player once the unit is placed.
        Assert.IsType<ControlPlayer>(scene.context.control);
    }

    [Fact]
    public void Players_find_neither_panel_nor_keys()
    {
        using BattleStage battle = Open(new Told(), isDevelopment: false);
        Assert.Null(battle.Scene.uiGameHud.cheatsTab);
        Unit unit = battle.Scene.context.activeUnit!;
        string before = Describe();
        // Each character is cast to a Key and pressed in the same battle; the state is compared
        // once after the last, so a change by one key fails the test unless a later key undoes it.
        foreach (char key in "0123489osw`k")
            battle.Stage.Press((Key)key);
        battle.Run(1);
        Assert.Equal(before, Describe());

        // It reads the unit taken before the keys were pressed, so both strings speak of the same
        // one even if the turn has passed on.
        string Describe() =>
            $"{unit.hp} {unit.move} {unit.fire} {unit.air} {unit.earth} {unit.water} {battle.Scene.match.winProcessed} {battle.Scene.match.units.Count(static unit => unit.alive)}";
    }

    private static BattleStage Open(BattleInjection injection, bool isDevelopment)
    {
        BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["VILLAGE_GUARD"],
            },
            injection,
            isDevelopment: isDevelopment
        );
        // Until the player has control, activeUnit may be nobody or an enemy, and the tests read
        // it right after this.
        battle.RunUntil(() => battle.Scene.context.control is ControlPlayer);
        battle.Run(4);
        return battle;
    }

    private static UiGameHudCheat OpenPanel(BattleStage battle)
    {
        UiGameHudCheat panel = battle.Scene.uiGameHud.cheatsTab!;
        Press(battle, panel.transform.parent!.FindChild("Open")!.sceneObject.Get<InputTrigger>());
        Assert.True(panel.sceneObject.active);
        return panel;
    }

    private static void Press(BattleStage battle, InputTrigger button)
    {
        battle.Stage.Click(button.sceneObject.rectangle.worldMiddle);
        battle.Run(.5f);
    }

    private sealed class Told : DefaultBattleInjection
    {
        public bool? isWon { get; private set; }

        public override void ProcessSuccessBattleResult(Action<bool> resultAppliedCallback)
        {
            // The result is noted before the base method runs, so it is known whatever the base
            // does with the callback.
            isWon = true;
            base.ProcessSuccessBattleResult(resultAppliedCallback);
        }

        public override void ProcessLostBattleResult(Action resultAppliedCallback)
        {
            isWon = false;
            base.ProcessLostBattleResult(resultAppliedCallback);
        }
    }
}
