/*
 * Saves the runs and records of one arena mode, with keys made of a short prefix and the event's
 * id. The current wave also tells whether there is a run: -1 means none, and 0 or more means one
 * is under way. Records are kept apart from the run and outlive it. LadderStorage adds the last
 * team, which is one for the whole mode and not one for each event.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Arenas;

public abstract class ArenaModeStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk, string uniqueId)
    : UserDataStorage(data, disk, uniqueId),
        IArenaModeStorage
{
    private const string CurrentWave = "SCM_";

    /// <summary>
    /// Patterns for the keys that hold times; the star takes the place of the event's id.
    /// </summary>
    protected override IReadOnlyList<string> moments => ["LGT_*", "TIME_BR_*"];

    public event ArenaNewMaxWaveAchievedDelegate? OnMaxAchievedWaveChanged;

    /// <summary>
    /// Finds the ids by cutting the prefix from the saved keys. The check for a run is needed
    /// because RemoveSaves writes -1 and leaves the key in place.
    /// </summary>
    public IReadOnlyList<string> GetEventsUnderWay() =>
        [
            .. GetAllKeys()
                .Where(static key => key.StartsWith(CurrentWave, StringComparison.Ordinal))
                .Select(static key => key[CurrentWave.Length..])
                .Where(GetHasSaves),
        ];

    /// <summary>
    /// Wave 0 counts: a run has begun though no wave is won yet.
    /// </summary>
    public bool GetHasSaves(string arenaEventId) => GetCurrentWave(arenaEventId) >= 0;

    public int GetLastGameTime(string arenaEventId) => GetInt("LGT_" + arenaEventId);

    public void SetLastGameTime(string arenaEventId, int lastGameTime) => SetInt("LGT_" + arenaEventId, lastGameTime);

    public bool GetJustSaved(string arenaEventId) => GetFlag("JS_" + arenaEventId);

    public void SetJustSaved(string arenaEventId, bool justSaved) => SetFlag("JS_" + arenaEventId, justSaved);

    public bool GetJustFinished(string arenaEventId) => GetFlag("JF_" + arenaEventId);

    public void SetJustFinished(string arenaEventId, bool justFinished) => SetFlag("JF_" + arenaEventId, justFinished);

    public int GetCurrentWave(string arenaEventId) => GetInt(CurrentWave + arenaEventId, -1);

    public void SetCurrentWave(string arenaEventId, int currentWave) => SetInt(CurrentWave + arenaEventId, currentWave);

    public int GetBestWave(string arenaEventId) => GetInt("BW_" + arenaEventId, -1);

    /// <summary>
    /// Keeps two records. BW changes only for a higher wave, while BR, its time and the event also
    /// follow an equal one. With both at 5, a 4 changes nothing, a 5 renews BR and its time, and a
    /// 6 raises both.
    /// </summary>
    public void ApplyAchievedResult(string arenaEventId, int achievedWave, int time)
    {
        if (achievedWave > GetBestWave(arenaEventId))
            SetInt("BW_" + arenaEventId, achievedWave);
        if (achievedWave < GetInt("BR_" + arenaEventId))
            return;
        // An equal result is saved, too, since its time is different and the record is sent to the cloud again.
        SetInt("BR_" + arenaEventId, achievedWave, alwaysOverride: true);
        SetInt("TIME_BR_" + arenaEventId, time);
        OnMaxAchievedWaveChanged?.Invoke(arenaEventId, achievedWave);
    }

    public virtual bool IsEventCanBeContinued(string arenaEventId) => true;

    /// <summary>
    /// Leaves the last game time alone, so giving up a run doesn't bring back the free entrance,
    /// and the records stay, too.
    /// </summary>
    public virtual void RemoveSaves(string arenaEventId)
    {
        SetCurrentWave(arenaEventId, -1);
        SetJustFinished(arenaEventId, false);
        SetJustSaved(arenaEventId, false);
    }
}

public abstract class LadderStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk, string uniqueId)
    : ArenaModeStorage(data, disk, uniqueId),
        ILadderStorage
{
    public IReadOnlyList<string> lastTeam
    {
        get => GetList("LT");
        set => SetList("LT", value);
    }
}
