/*
 * Holds one talk from start to end as a coroutine, using the view's isBusy as the sign for both.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Speech;

namespace Viruzurive.Metagame.Lessons.InBattle;

/// <summary>Has a written talk held, and waits for its end.</summary>
/// <param name="parameters">The talk's id.</param>
[TutorialTask("Battle", "Speak")]
public sealed class SpeakTask(IGameServicesProvider services, string parameters) : LastingBattleTask(services)
{
    protected override IEnumerator Act()
    {
        ScenarioSpeechView view = scene.uiManager.ScenarioSpeechView;
        // Another talk may still be on the screen, and this one has to wait its turn.
        while (view.isBusy)
            yield return null;
        if (GameService.ScenarioSpeechManager.provider.FindDialog(parameters) is { } talk)
            view.Show(talk, onDone: null);
        else
            Log.Error($"SpeakTask ~ there is no talk [{parameters}]");
        // Replaces the onDone callback. If the talk wasn't found, nothing was shown and the step
        // normally ends at once.
        while (view.isBusy)
            yield return null;
    }
}
