/*
 * Joins several quest managers into one row of quests, numbered from 0 across the managers in the
 * order in which AddManager received them. Calls with a row index go through Find, which turns it
 * into a manager and its own slot; changes go the other way through TellChange, which turns a slot
 * back into a row index. Both read the managers' current active counts, so those and the order of
 * the list decide what an index means.
 */
using Viruzurive.Player.Quests;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Quests;

/// <summary>The quests of all kinds in one row.</summary>
public interface IQuestsModel
{
    event Action OnCompletedQuestsAmountChanged;
    event Action<int> OnQuestChanged;

    int questsTotal { get; }
    int pendingEventsTotal { get; }
    IQuestInfo GetQuestInfo(int questIndex);
    void TakeQuestReward(int questIndex);
    void RejectQuest(int questIndex);
    void Release();

    /// <summary>Called when the player opens the quests' window.</summary>
    void Activate();
    void Deactivate();
}

/// <summary>Tells from where a quest's reward flies.</summary>
public interface IQuestsApplyRewardEffectParametersProvider
{
    IApplyRewardEffectParametersProvider? GetApplyRewardEffectConfig(int questIndex);
}

public sealed class QuestsModel(IQuestsApplyRewardEffectParametersProvider rewardApplyEffectParameters) : ListeningObject, IQuestsModel
{
    private readonly List<IQuestsManager> questsManagers = [];

    public event Action? OnCompletedQuestsAmountChanged;
    public event Action<int>? OnQuestChanged;

    public int questsTotal { get; private set; }
    public int pendingEventsTotal => questsManagers.Sum(static manager => manager.pendingEventsTotal);

    public void AddManager(IQuestsManager manager)
    {
        questsManagers.Add(manager);
        // Counted once, when the manager joins, so its quests must be active by then to be part of
        // the total.
        questsTotal += manager.activeQuestsTotal;
        Listen(() => manager.OnQuestCompleted += TellCompleted, () => manager.OnQuestCompleted -= TellCompleted);
        Listen(() => manager.OnQuestChanged += TellChange, () => manager.OnQuestChanged -= TellChange);
    }

    public IQuestInfo GetQuestInfo(int questIndex)
    {
        (IQuestsManager manager, int slot) = Find(questIndex);
        return manager.GetQuestInfo(slot);
    }

    public void TakeQuestReward(int questIndex)
    {
        (IQuestsManager manager, int slot) = Find(questIndex);
        // The effect is asked for by the row index, because the provider knows the whole row,
        // while the manager gets its own slot.
        manager.ApplyQuestReward(slot, rewardApplyEffectParameters.GetApplyRewardEffectConfig(questIndex));
    }

    public void RejectQuest(int questIndex)
    {
        (IQuestsManager manager, int slot) = Find(questIndex);
        manager.RejectQuest(slot);
    }

    public void Activate() => Register(false);

    public void Deactivate() => Register(true);

    private void Register(bool newQuests)
    {
        foreach (IQuestsManager manager in questsManagers)
            manager.RegisterNewQuestsEvents(newQuests);
    }

    private (IQuestsManager Manager, int Slot) Find(int questIndex)
    {
        int slot = questIndex,
            at = 0;
        // With active counts of 1, 1 and 3, index 3 becomes 2, then 1, and ends at slot 1 of the
        // third manager. An index at or past the sum of the counts runs off the list and throws.
        while (slot >= questsManagers[at].activeQuestsTotal)
            slot -= questsManagers[at++].activeQuestsTotal;
        return (questsManagers[at], slot);
    }

    private void TellCompleted(IQuestsManager manager, int slot) => OnCompletedQuestsAmountChanged?.Invoke();

    /// <summary>
    /// The reverse of Find: with counts of 1, 1 and 3, slot 1 of the third manager becomes 1 + 1 +
    /// 1 = 3.
    /// </summary>
    private void TellChange(IQuestsManager manager, int slot) =>
        OnQuestChanged?.Invoke(slot + questsManagers.TakeWhile(before => before != manager).Sum(static before => before.activeQuestsTotal));
}
