/*
 * Marks the first battle as done in the preferences, finishes its scenario where a tutorial
 * service exists, then drops the current control and leaves the battle, all on one click.
 */
namespace Viruzurive.BattleScene.Tools;

/// <summary>Skips the tutorial's first battle, for developers.</summary>
public sealed class UiBattleTutorialSkipCheat : Component
{
    private const string SkippedKey = "TUTCOMP_SKIP",
        FirstBattle = "Battle_Tutor";

    public required Button _button { get; init; }

    protected override void Created() => _button.clicked += Skip;

    private static void Skip()
    {
        SceneManager scene = SceneManager.Running;
        // AddCheats offers this button only while the key is 0.
        scene.preferences.SetInt(ITutorialStorage.FirstBattleKey, 1);
        scene.preferences.SetInt(SkippedKey, 1);
        BattleInjection.current?.ServicesProvider?.Get<ITutorial>()?.FinishScenario(FirstBattle);
        scene.context.ActivateControl(null);
        SceneManager.LeaveBattle();
    }
}
