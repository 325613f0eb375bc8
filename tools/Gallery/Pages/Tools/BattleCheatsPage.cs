/*
 * Opens the developers' panel in a battle the way a user would, by clicks at points on the screen.
 * The panel's Open button comes first; half a second later, once the panel has had time to appear,
 * the check for statistics follows.
 */
using Viruzurive.BattleScene;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Tools;

/// <summary>The developers' panel over a battle, with all that it can show.</summary>
public sealed class BattleCheatsPage : BattleHudPage
{
    public override string name => "battle-cheats";
    protected override bool isDevelopment => true;

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        stage.Click(scene.uiGameHud.transform.FindChild("Cheats")!.FindChild("Open")!.sceneObject.rectangle.worldMiddle);
        stage.Run(.5f);
        stage.Click(scene.uiGameHud.cheatsTab!.statsCheck.sceneObject.rectangle.worldMiddle);
    }
}
