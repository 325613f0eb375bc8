/*
 * Raises lesson events at the start of a level, at a chosen round of the player, and when the
 * player may act. The level event also records that the first battle is over, whether or not its
 * own map matches. BattleWaitPlayerTurnEvent checks a condition at two different signals and stops
 * listening once it holds; BattleSpellbookVisibleEvent narrows that condition by overriding
 * TakeMoment.
 */
using System.Globalization;
using Viruzurive.BattleScene;

namespace Viruzurive.Metagame.Lessons.InBattle;

[TutorialEvent("Battle", "Battle Level Started")]
public sealed class BattleLevelStartedEvent : BattleBaseEvent
{
    /// <summary>
    /// Looked for with an ordinal comparison in a name already in lower case, so it has to be lower
    /// case itself.
    /// </summary>
    private const string FirstBattle = "tutorial";

    private readonly string levelConfigPath;
    private readonly bool anyLevel;

    /// <param name="parameters">The map's name, then ":0". With ":1" at the end, a battle on any map will do.</param>
    public BattleLevelStartedEvent(IGameServicesProvider services, string parameters)
        : base(services)
    {
        // "Maps\Forest:0" gives the path "maps/forest" and waits for that map. "Maps\Forest:1"
        // accepts any map, and so does text without a colon.
        string[] pieces = parameters.Split(':');
        (levelConfigPath, anyLevel) = pieces.Length < 2 ? ("", true) : (Normalise(pieces[0]), pieces[1] == "1");
        Listen(
            () => battleLogicStatusProvider.OnLevelStarted += LevelStarted,
            () => battleLogicStatusProvider.OnLevelStarted -= LevelStarted
        );
    }

    private void LevelStarted(string levelName)
    {
        string started = Normalise(levelName);
        // A battle on any other map means that the first battle is over.
        if (anyLevel || !started.Contains(FirstBattle, StringComparison.Ordinal))
            preferences.SetInt(ITutorialStorage.FirstBattleKey, 1);
        // This check has to stay below the saving of FirstBattleKey, which must happen even when
        // another map has started. The event keeps listening after a mismatch.
        if (!anyLevel && started != levelConfigPath)
            return;
        StopListening();
        TryRaiseEvent();
    }

    private static string Normalise(string levelName) => levelName.Replace('\\', '/').ToLowerInvariant();
}

[TutorialEvent("Battle", "Battle Player Turn In Round Started")]
public sealed class BattlePlayerTurnInRoundStartedEvent : BattleBaseEvent
{
    private readonly int roundNumber;

    /// <param name="parameters">The round, counted from 1.</param>
    public BattlePlayerTurnInRoundStartedEvent(IGameServicesProvider services, string parameters)
        : base(services)
    {
        roundNumber = int.Parse(parameters, CultureInfo.InvariantCulture);
        Listen(
            () => battleLogicStatusProvider.OnUserTurnStarted += TurnStarted,
            () => battleLogicStatusProvider.OnUserTurnStarted -= TurnStarted
        );
    }

    private void TurnStarted(int round)
    {
        // The signal counts rounds from 0 and the parameter from 1, so "1" matches round 0 and "3"
        // matches round 2. Listening goes on after a match.
        if (round + 1 == roundNumber)
            TryRaiseEvent();
    }
}

/// <summary>Comes when the player may act, in any battle after the first one.</summary>
[TutorialEvent("Battle", "Battle Wait Player Turn")]
public class BattleWaitPlayerTurnEvent : BattleBaseEvent
{
    public BattleWaitPlayerTurnEvent(IGameServicesProvider services)
        : base(services)
    {
        Listen(
            () => battleLogicStatusProvider.OnLevelStarted += LevelStarted,
            () => battleLogicStatusProvider.OnLevelStarted -= LevelStarted
        );
        // At the level's start it may not be the player's turn yet, so the condition is checked
        // again after each turn change.
        Listen(
            () => battleLogicStatusProvider.OnNextTurnSequenceEnd += Look,
            () => battleLogicStatusProvider.OnNextTurnSequenceEnd -= Look
        );
    }

    protected override bool isForFight => true;

    /// <returns>Whether the moment has come. It is asked no more once it has.</returns>
    protected virtual bool TakeMoment() =>
        SceneManager.Context is { activeTeam: { } team } && team == SceneManager.Match?.team1 && IsBattleTutorialCompleted();

    private void LevelStarted(string levelName) => Look();

    /// <summary>
    /// TakeMoment wants an active team that isn't null before it compares. Otherwise a missing
    /// active team and a missing match would count as equal.
    /// </summary>
    private void Look()
    {
        if (!TakeMoment())
            return;
        StopListening();
        TryRaiseEvent();
    }
}

[TutorialEvent("Battle", "Battle Spellbook Visible")]
public sealed class BattleSpellbookVisibleEvent(IGameServicesProvider services) : BattleWaitPlayerTurnEvent(services)
{
    /// <summary>
    /// The base condition is checked first. A missing match or spell book counts as not visible,
    /// and the next signal asks again.
    /// </summary>
    protected override bool TakeMoment() => base.TakeMoment() && SceneManager.Match?.team1.spellBook is { isEnabled: true };
}
