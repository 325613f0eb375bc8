/*
 * Picks the talk that fits a round's start or a hero's death and hands it to the speech view.
 * While the view is busy the call itself is queued, not the talk, so the choice is made when its
 * turn comes and sees what has been shown by then. The view gets TestQueue as its callback, and
 * that runs waiting calls until one of them makes the view busy or none is left.
 */
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;
using Viruzurive.Game.BattleScene;

namespace Viruzurive.Game.BattleView.Speech;

/// <summary>Has the battle's written talks played at their moments, one after the other.</summary>
public sealed class ScenarioSpeechManager : ObjectUnderProfiler, IReleasable
{
    private readonly Queue<Action> queue = new();

    public ScenarioSpeechProvider provider { get; private set; } = new([]);

    private static ScenarioSpeechView view => SceneManager.Running.uiManager.ScenarioSpeechView;

    public void InitWith(ScenarioSpeechProvider provider) => this.provider = provider;

    /// <param name="text">Which talks this battle has, as JSON.</param>
    public void InitWith(string? text) => provider.ParseScenario(text);

    public void OnRoundStart()
    {
        if (provider.speech.speech.Length == 0) return;
        // A talk with no death named belongs to round starts. The first one not yet shown is
        // taken, so each round brings at most one.
        if (view.isBusy) queue.Enqueue(OnRoundStart);
        else Show(Array.Find(provider.speech.speech, item => !item.shown && string.IsNullOrEmpty(item.death)));
    }

    public void OnHeroDeath(Unit unit)
    {
        if (provider.speech.speech.Length == 0) return;
        // The name is compared without regard to case, and the unit is kept by the queued call
        // until it runs.
        if (view.isBusy) queue.Enqueue(() => OnHeroDeath(unit));
        else Show(Array.Find(provider.speech.speech, item => !item.shown && !string.IsNullOrEmpty(item.death) && item.death.Equals(unit.hero.character, StringComparison.OrdinalIgnoreCase)));
    }

    /// <summary>Whoever had to wait has his say.</summary>
    public void TestQueue()
    {
        while (!view.isBusy && queue.TryDequeue(out Action? next)) next();
    }

    public void Release()
    {
        // Waiting calls go first, so that none of them runs against the next battle's talks.
        queue.Clear();
        provider.Release();
        provider = new([]);
    }

    private void Show(ScenarioSpeechProvider.SpeechConfigItem? item)
    {
        // Marked as shown only once its dialog is found, and before the view starts.
        if (item is null || provider.FindDialog(item.id) is not { } dialog) return;
        item.shown = true;
        view.Show(dialog, TestQueue);
    }
}
