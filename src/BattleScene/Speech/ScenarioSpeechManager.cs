using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Core.Talks;

namespace Viruzurive.BattleScene.Speech;

/// <summary>Has the battle's written talks played at their moments, one after the other.</summary>
public sealed class ScenarioSpeechManager : ObjectUnderProfiler, IReleasable
{
    private readonly Queue<Action> queue = new();

    public ScenarioSpeechProvider provider { get; private set; } = new([]);

    private static ScenarioSpeechView view => SceneManager.Running.uiManager.ScenarioSpeechView;

    public void InitWith(ScenarioSpeechProvider provider) => this.provider = provider;

    /// <param name="text">Which talks this battle has, as JSON.</param>
    public void InitWith(string? text) => provider.ParseScenario(text);

    /// <summary>Skips the conversations of earlier rounds when a saved battle is continued.</summary>
    public void PassOverRounds(int count)
    {
        foreach (ScenarioSpeechProvider.SpeechConfigItem item in provider.speech.speech.Where(static item => item.beginsRound).Take(count))
            item.shown = true;
    }

    public void OnRoundStart()
    {
        if (provider.speech.speech.Length == 0)
            return;
        if (view.isBusy)
        {
            queue.Enqueue(OnRoundStart);
            return;
        }
        Match match = SceneManager.Running.match;
        int round = match.team1.round + 1;
        Show(Array.Find(provider.speech.speech, item => item.beginsRound && CanBeSaid(item)), LetExplain(), () =>
        {
            match.toldRound = round;
            GameService.DoSave(); // or a player who closes the game now would hear it again
        });
    }

    public void OnHeroDeath(Unit unit)
    {
        if (provider.speech.speech.Length == 0)
            return;
        if (view.isBusy)
            queue.Enqueue(() => OnHeroDeath(unit));
        else
            Show(
                Array.Find(provider.speech.speech, item =>
                    !item.shown && !string.IsNullOrEmpty(item.death) && IsOf(unit, item.death) && CanBeSaid(item)
                )
            );
    }

    /// <summary>Plays the conversation after a victory. Fallen heroes may speak in it too.</summary>
    /// <returns>False when there is nothing to say.</returns>
    public bool OnVictory()
    {
        view.LeaveTopFree();
        Show(Array.Find(provider.speech.speech, static item => item is { shown: false, victory: true }));
        return view.isBusy;
    }

    /// <summary>Plays the next waiting conversation, if any.</summary>
    public void TestQueue()
    {
        if (SceneManager.Get is null)
            return; // the battle was left while somebody waited to speak
        while (!view.isBusy && queue.TryDequeue(out Action? next))
            next();
    }

    public void Release()
    {
        queue.Clear();
        provider.Release();
        provider = new([]);
    }

    private static bool IsOf(Unit unit, string character) => character.Equals(unit.hero.character, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Whether all speakers of a conversation can speak. Dead units are silent, except for the last words of one that has just fallen.
    /// </summary>
    private bool CanBeSaid(ScenarioSpeechProvider.SpeechConfigItem item)
    {
        if (provider.FindDialog(item.id) is not { } dialog)
            return true;
        foreach (ScenarioSpeechPhrase phrase in dialog.dialog)
            if (!phrase.heroId.Equals(item.death, StringComparison.OrdinalIgnoreCase) && HasFallen(phrase.heroId))
                return false;
        return true;
    }

    /// <summary>Whether the speaker has fallen in this battle. Characters who don't take part in it can always speak.</summary>
    private static bool HasFallen(string character)
    {
        bool isKnown = false;
        foreach (Unit unit in SceneManager.Running.match.units)
        {
            if (!IsOf(unit, character))
                continue;
            if (unit.alive)
                return false;
            isKnown = true;
        }
        return isKnown;
    }

    private void Show(ScenarioSpeechProvider.SpeechConfigItem? item, IEnumerator? before = null, Action? heard = null)
    {
        if (item is null || provider.FindDialog(item.id) is not { } dialog)
            return;
        item.shown = true;
        view.Show(dialog, heard + TestQueue, before);
    }

    /// <summary>
    /// Waits for a running lesson, so that two speakers don't talk at once. Only conversations about a round wait: lessons themselves wait
    /// for last words.
    /// </summary>
    private static IEnumerator LetExplain()
    {
        ITutorial? tutorial = BattleInjection.current?.ServicesProvider?.Get<ITutorial>();
        Match match = SceneManager.Running.match;
        // The lesson may wait for something that the player never does, such as reviving a hero, so the wait ends with the battle.
        while (tutorial is { isRunning: true } && !match.winProcessed)
            yield return null;
    }
}
