/*
 * Keeps the player's progress in game events as short text values, under keys made of an id and a
 * tag, such as an id with "_CV" for its counter. An unclaimed reward moves through two lists:
 * AddPendingReward puts it in the one tagged Ready, and ActivatePendingRewards moves it to the one
 * tagged LeftOver and marks it as taken. Both lists go through Read, Write and Remove, which hold
 * the format of an entry. The tags are part of the saved data, so values saved under an old tag
 * are no longer found once it is renamed.
 */
using System.Globalization;
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Events;

public interface IGameEventsObjectsStorage
{
    int GetGameEventsObjectsTotal(string objectId);
    /// <summary>
    /// Stores the amount as it is given; the floor of 0 is kept by AddObjectsAmount in the
    /// repository.
    /// </summary>
    void SetGameEventsObjectsTotal(string objectId, int amount);
    /// <summary>
    /// The chance in percent, kept for each object and regime. The repository raises it by a step
    /// after a miss and puts it back to its initial value after a find.
    /// </summary>
    int GetGameEventObjectProbability(string objectId, string regimeId);
    void SetGameEventObjectProbability(string objectId, string regimeId, int probability);
}

/// <summary>
/// Two separate numbers for each task. The setters replace the saved value, so a caller who wants
/// to count up has to read it first.
/// </summary>
public interface IGameEventTasksCountersStorage
{
    void SetCounterValue(string taskId, int value);
    int GetCounterValue(string taskId);
    void SetCounterActivationsTotal(string taskId, int value);
    int GetCounterActivationsTotal(string taskId);
}

public sealed class GameEventsRemoteStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IGameEventTasksCountersStorage,
        IGameEventProgressStorage,
        IGameEventsObjectsStorage
{
    public const string STORAGE_ID = "game_events";

    private const string Ready = "_PR";
    private const string LeftOver = "_APR";

    public event GameEventPendingRewardsClearedDelegate? OnPendingRewardsCleared;

    public void SetCounterValue(string taskId, int value) => SetInt(taskId + "_CV", value);

    public int GetCounterValue(string taskId) => GetInt(taskId + "_CV");

    public void SetCounterActivationsTotal(string taskId, int value) => SetInt(taskId + "_CAT", value);

    public int GetCounterActivationsTotal(string taskId) => GetInt(taskId + "_CAT");

    public bool GetInfoWatched(string taskId) => GetFlag(taskId + "_I");

    public void SetInfoWatched(string taskId, bool watched) => SetFlag(taskId + "_I", watched);

    /// <summary>
    /// Appends without looking whether the mark is there already. A second mark for the same stage
    /// only makes the text longer, as RewardTaken asks just whether one is contained.
    /// </summary>
    public void SetRewardTaken(string taskId, int barId, int stageNo) =>
        SetKey(taskId + "_RT", GetKey(taskId + "_RT", "") + Taken(barId, stageNo));

    public bool RewardTaken(string taskId, int barId, int stageNo) =>
        GetKey(taskId + "_RT", "").Contains(Taken(barId, stageNo), StringComparison.Ordinal);

    public void ClearTakenRewards(string taskId) => SetKey(taskId + "_RT", "");

    public void SetActiveProgressBar(string taskId, int barId) => SetInt(taskId + "_AB", barId);

    public int GetActiveProgressBar(string taskId) => GetInt(taskId + "_AB");

    /// <summary>
    /// A reward that is already in the list is not added again, so it can't be claimed twice from
    /// there.
    /// </summary>
    public void AddPendingReward(string taskId, int barId, int stageNo)
    {
        IReadOnlyList<KeyValuePair<int, int>> ready = GetPendingRewards(taskId);
        KeyValuePair<int, int> reward = new(barId, stageNo);
        if (!ready.Contains(reward))
            Write(taskId + Ready, ready.Append(reward));
    }

    public IReadOnlyList<KeyValuePair<int, int>> GetPendingRewards(string taskId) => Read(taskId + Ready);

    public void RemovePendingReward(string taskId, int barId, int stageNo) => Remove(taskId + Ready, new(barId, stageNo));

    /// <summary>
    /// The list is read before it is emptied, because the listeners are told what was in it. They
    /// are told last, so one who reads the list again finds it empty. An empty list raises nothing.
    /// </summary>
    public void ClearPendingRewards(string taskId)
    {
        IReadOnlyList<KeyValuePair<int, int>> ready = GetPendingRewards(taskId);
        SetKey(taskId + Ready, "");
        if (ready.Count > 0)
            OnPendingRewardsCleared?.Invoke(taskId, ready);
    }

    /// <summary>
    /// Writes the rewards to the second list before emptying the first, so that each is in at least
    /// one of them at every step. Marking them as taken keeps RewardTaken true for stages whose
    /// reward now waits among the left ones. OnPendingRewardsCleared isn't raised, since the
    /// rewards are only moved.
    /// </summary>
    public void ActivatePendingRewards(string taskId)
    {
        IReadOnlyList<KeyValuePair<int, int>> ready = GetPendingRewards(taskId);
        if (ready.Count == 0)
            return;
        Write(taskId + LeftOver, GetActivePendingRewards(taskId).Concat(ready));
        foreach ((int barId, int stageNo) in ready)
            SetRewardTaken(taskId, barId, stageNo);
        SetKey(taskId + Ready, "");
    }

    public IReadOnlyList<KeyValuePair<int, int>> GetActivePendingRewards(string taskId) => Read(taskId + LeftOver);

    public void RemoveActivePendingReward(string taskId, int barId, int stageNo) => Remove(taskId + LeftOver, new(barId, stageNo));

    /// <summary>
    /// With three rewards left and an amount of 2, the third stays and the first two are told to
    /// the listeners. An amount above the count clears all of them. The shortened list is written
    /// before the event is raised.
    /// </summary>
    public void ClearActivePendingRewards(string taskId, int amount)
    {
        List<KeyValuePair<int, int>> leftOver = Read(taskId + LeftOver);
        Write(taskId + LeftOver, leftOver.Skip(amount));
        if (leftOver.Count > 0)
            OnPendingRewardsCleared?.Invoke(taskId, [.. leftOver.Take(amount)]);
    }

    public void SetProgressLoopsTotal(string taskId, int total) => SetInt("PLT_" + taskId, total);

    public int GetProgressLoopsTotal(string taskId) => GetInt("PLT_" + taskId);

    public int GetGameEventsObjectsTotal(string objectId) => GetInt(objectId + "_T");

    public void SetGameEventsObjectsTotal(string objectId, int amount) => SetInt(objectId + "_T", amount);

    public int GetGameEventObjectProbability(string objectId, string regimeId) => GetInt($"{objectId}_{regimeId}_P");

    public void SetGameEventObjectProbability(string objectId, string regimeId, int probability) =>
        SetInt($"{objectId}_{regimeId}_P", probability);

    /// <summary>
    /// The colons at both ends keep numbers apart: the mark ":0-1:" is not found within ":0-11:",
    /// as a bare "0-1" would be.
    /// </summary>
    private static string Taken(int barId, int stageNo) => $":{barId}-{stageNo}:";

    /// <summary>
    /// Takes out one entry, the last that matches. The left rewards can hold the same bar and stage
    /// more than once, from several runs, and the earlier ones stay. Without a match nothing is
    /// written.
    /// </summary>
    private void Remove(string key, KeyValuePair<int, int> reward)
    {
        List<KeyValuePair<int, int>> rewards = Read(key);
        if (rewards.LastIndexOf(reward) is >= 0 and int place)
        {
            rewards.RemoveAt(place);
            Write(key, rewards);
        }
    }

    private void Write(string key, IEnumerable<KeyValuePair<int, int>> rewards) =>
        SetList(key, rewards.Select(reward => $"{reward.Key}:{reward.Value}"));

    /// <summary>
    /// Bar 0 with stage 3 is saved as "0:3". An entry that isn't two whole numbers is skipped, and
    /// so is gone for good once the list is written again.
    /// </summary>
    private List<KeyValuePair<int, int>> Read(string key)
    {
        List<KeyValuePair<int, int>> rewards = [];
        foreach (string reward in GetList(key))
            if (
                reward.Split(':') is [string bar, string stage]
                && int.TryParse(bar, CultureInfo.InvariantCulture, out int barId)
                && int.TryParse(stage, CultureInfo.InvariantCulture, out int stageNo)
            )
                rewards.Add(new(barId, stageNo));
        return rewards;
    }
}
