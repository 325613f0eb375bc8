using Viruzurive.Core.Windows.Elements;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Quests;

public interface IQuestsView
{
    event Action<int> OnQuestRenewButtonClicked;
    event Action<int> OnQuestTakeRewardButtonClicked;
    event Action OnViewClosed;
    event Action OnViewDestroyed;

    void ShowQuests();
    void SetQuestInfo(int questIndex, IQuestInfo info);
    void SetPendingQuestsEventsCount(int eventsTotal);
}

/// <summary>The badge in the town, and a window that is loaded when it is first wanted.</summary>
/// <param name="eventMarker">None where there is no town.</param>
public sealed class QuestsView(QuestDialogLoader questsDialogLoader, EventMarker? eventMarker) : ObjectUnderProfiler, IQuestsView, IReleasable, IQuestsApplyRewardEffectParametersProvider
{
    /// <summary>By which the town's badge is found.</summary>

    private readonly Dictionary<int, IQuestInfo> cachedQuestsInfo = [];
    private QuestsDialog? questsDialog;

    public event Action<int>? OnQuestRenewButtonClicked;
    public event Action<int>? OnQuestTakeRewardButtonClicked;
    public event Action? OnViewClosed;
    public event Action? OnViewDestroyed;

    public void ShowQuests()
    {
        if (questsDialog is not null) questsDialog.Open();
        else questsDialogLoader.LoadView(loaded =>
        {
            if (questsDialog is null && loaded is not null) Take(loaded);
            if (loaded is null) OnViewClosed?.Invoke();
            else loaded.Open();
        });
    }

    public void SetQuestInfo(int questIndex, IQuestInfo info)
    {
        if (questsDialog is null) cachedQuestsInfo[questIndex] = info;
        else questsDialog.SetQuestInfo(questIndex, info);
    }

    public void SetPendingQuestsEventsCount(int eventsTotal) => eventMarker?.SetEventsTotal(eventsTotal);
    public IApplyRewardEffectParametersProvider? GetApplyRewardEffectConfig(int questIndex) => questsDialog?.GetApplyRewardEffectConfig(questIndex);

    public void Release()
    {
        // A window tells its end itself.
        if (questsDialog is not null) return;
        cachedQuestsInfo.Clear();
        OnViewDestroyed?.Invoke();
    }

    private void Take(QuestsDialog loaded)
    {
        questsDialog = loaded;
        loaded.OnQuestRenewed += index => OnQuestRenewButtonClicked?.Invoke(index);
        loaded.OnTakeReward += index => OnQuestTakeRewardButtonClicked?.Invoke(index);
        loaded.OnClosed += _ => OnViewClosed?.Invoke();
        loaded.OnDialogDestroyed += () =>
        {
            questsDialog = null;
            OnViewDestroyed?.Invoke();
        };
        foreach ((int index, IQuestInfo info) in cachedQuestsInfo) loaded.SetQuestInfo(index, info);
        cachedQuestsInfo.Clear();
    }
}
