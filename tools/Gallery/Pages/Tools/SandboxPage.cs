/*
 * Lets the user choose two teams and fight a battle with them. Open loads the battle scene, hides
 * its HUD and puts a window with one selector for each team over it. The Fight button removes that
 * window and starts a routine that loads the battle with the chosen ids.
 */
using Viruzurive.BattleScene;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Skirmish;

namespace Viruzurive.Gallery.Pages.Tools;

/// <summary>A battle between any fighters, without the rest of the game.</summary>
public sealed class SandboxPage : EditorPage
{
    /// <summary>
    /// An empty string is a free slot and is left out at the start: untouched, these give WREN
    /// against SKELETON. The selectors receive these same arrays and the button reads them when
    /// clicked, so choices must be written into them in place.
    /// </summary>
    private readonly string[] ours = ["WREN", "", ""],
        theirs = ["SKELETON", "", ""];

    public override string name => "sandbox";

    protected override void Open(Stage stage, SceneObject canvas)
    {
        stage.world.scenes.Load(SceneManager.SceneName);
        SceneManager.Running.uiGameHud.MakeVisible(false);
        KitWindow window = new("Sandbox", canvas.transform, 800);
        Row teams = window.content.AddRow(20, "Teams").Taking(height: 530);
        foreach (string[] team in (string[][])[ours, theirs])
            UiLevelConfigUnit.Build(teams.transform, team.Length).Init(team);
        window
            .AddButtons()
            .transform.AddTool("Fight", () =>
            {
                window.top.Destroy();
                SceneManager.Running.StartRoutine(
                    new UiGameHudSandbox(new DefaultBattleInjection()).Load(
                        new()
                        {
                            levelName = "meadow_ford",
                            player = [.. ours.Where(static id => id.Length > 0)],
                            enemy = [.. theirs.Where(static id => id.Length > 0)],
                        }
                    )
                );
            })
            .Taking(width: 160, height: 44);
    }
}
