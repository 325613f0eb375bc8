/*
 * Shows quests in a dialog that may not be loaded yet, and passes the dialog's events on to its
 * own listeners. Until window.view exists, SetQuestInfo keeps each info by quest index; Take,
 * which ShowQuests gives to the window, connects the events and hands the kept infos over. Release
 * reports the end itself only while there is no dialog, since a loaded one leads to
 * OnViewDestroyed through its own event.
 */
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
/// <param name="eventMarker">The badge that counts quests in the town; null where there is no town.</param>
public sealed class QuestsView(IQuestDialogLoader questsDialogLoader, EventMarker? eventMarker)
    : ObjectUnderProfiler,
        IQuestsView,
        IReleasable,
        IQuestsApplyRewardEffectParametersProvider
{
    private readonly KeptView<QuestsDialog> window = new(questsDialogLoader.LoadView);
    private readonly Dictionary<int, IQuestInfo> cachedQuestsInfo = [];

    public event Action<int>? OnQuestRenewButtonClicked;
    public event Action<int>? OnQuestTakeRewardButtonClicked;
    public event Action? OnViewClosed;
    public event Action? OnViewDestroyed;

    /// <summary>
    /// If the dialog is missing, a close is reported, so listeners are not left waiting for a
    /// window that never opened.
    /// </summary>
    public void ShowQuests() => window.Use(static shown => shown.Open(), Take, missing: () => OnViewClosed?.Invoke());

    public void SetQuestInfo(int questIndex, IQuestInfo info)
    {
        // A newer info for the same index replaces the kept one, so the dialog is given just the
        // latest.
        if (window.view is null)
            cachedQuestsInfo[questIndex] = info;
        else
            window.view.SetQuestInfo(questIndex, info);
    }

    public void SetPendingQuestsEventsCount(int eventsTotal) => eventMarker?.SetEventsTotal(eventsTotal);

    /// <summary>
    /// Null until the dialog is loaded; the model passes that null on to the quest's manager.
    /// </summary>
    public IApplyRewardEffectParametersProvider? GetApplyRewardEffectConfig(int questIndex) =>
        window.view?.GetApplyRewardEffectConfig(questIndex);

    public void Release()
    {
        // A window that has been loaded reports its own end, so nothing is reported here.
        if (window.view is not null)
            return;
        cachedQuestsInfo.Clear();
        OnViewDestroyed?.Invoke();
    }

    private void Take(QuestsDialog loaded)
    {
        loaded.OnQuestRenewed += index => OnQuestRenewButtonClicked?.Invoke(index);
        loaded.OnTakeReward += index => OnQuestTakeRewardButtonClicked?.Invoke(index);
        loaded.OnClosed += _ => OnViewClosed?.Invoke();
        loaded.OnDialogDestroyed += () => OnViewDestroyed?.Invoke();
        foreach ((int index, IQuestInfo info) in cachedQuestsInfo)
            loaded.SetQuestInfo(index, info);
        cachedQuestsInfo.Clear();
    }
}
