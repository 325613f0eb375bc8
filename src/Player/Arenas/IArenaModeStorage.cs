namespace Viruzurive.Player.Arenas;

public delegate void ArenaNewMaxWaveAchievedDelegate(string arenaEventId, int wave);

/// <summary>How far the player has come in each event of an arena mode.</summary>
public interface IArenaModeStorage
{
    /// <summary>Raised when a result is as good as the player's best one so far, or better.</summary>
    event ArenaNewMaxWaveAchievedDelegate OnMaxAchievedWaveChanged;

    /// <returns>The ids of all events that have a run, whether they still exist or not.</returns>
    IReadOnlyList<string> GetEventsUnderWay();
    bool GetHasSaves(string arenaEventId);
    int GetLastGameTime(string arenaEventId);
    void SetLastGameTime(string arenaEventId, int lastGameTime);
    bool GetJustSaved(string arenaEventId);
    void SetJustSaved(string arenaEventId, bool justSaved);
    bool GetJustFinished(string arenaEventId);
    void SetJustFinished(string arenaEventId, bool justFinished);

    /// <returns>-1 when no run is under way.</returns>
    int GetCurrentWave(string arenaEventId);
    void SetCurrentWave(string arenaEventId, int currentWave);
    int GetBestWave(string arenaEventId);
    void ApplyAchievedResult(string arenaEventId, int achievedWave, int time);
    bool IsEventCanBeContinued(string arenaEventId);

    /// <summary>Forgets the run that is under way, not what was achieved.</summary>
    void RemoveSaves(string arenaEventId);
}

/// <summary>A mode into which the player sends his own heroes.</summary>
public interface ILadderStorage : IArenaModeStorage
{
    /// <summary>The heroes with whom the last run began, in whichever event. The next one is offered the same.</summary>
    IReadOnlyList<string> lastTeam { get; set; }
}
