/*
 * Runs the places of one kind of quest, while the subclasses supply the number of places, the
 * cooldowns and the type. LoadActiveQuests restores each place from the profile and then listens
 * to the clock; from there GameTimeChanged draws quests for waiting places and ends those whose
 * deadline has passed. ApplyQuestReward pays a completed quest, and RejectQuest exchanges one.
 * Three arrays, indexed by slot, describe a place: a quest in activeQuests, an entry in updateInfo
 * when there is nothing to offer, or neither while it waits. New quests come in through
 * SelectQuestFor, and both new and restored ones pass through ActivateQuest.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Quests;

/// <summary>All quests of one kind, each in its numbered place.</summary>
public interface IQuestsManager
{
    /// <summary>
    /// Raised when the goal is reached, while the reward still waits to be taken.
    /// </summary>
    event Action<IQuestsManager, int> OnQuestCompleted;

    /// <summary>Raised when a place has got another <see cref="IQuestInfo"/> or another reward.</summary>
    event Action<IQuestsManager, int> OnQuestChanged;

    int activeQuestsTotal { get; }

    /// <summary>The number of places in which a reward waits, or a quest that the player hasn't seen yet.</summary>
    int pendingEventsTotal { get; }
    /// <summary>
    /// The object for a place is replaced when its quest changes, so fetch it again after
    /// OnQuestChanged.
    /// </summary>
    IQuestInfo GetQuestInfo(int slotNo);
    void ApplyQuestReward(int slotNo, IApplyRewardEffectParametersProvider? applyEffectsConfig);
    void UpdateQuestsReward();
    void RejectQuest(int slotNo);

    /// <param name="register">False while the player looks at them: whatever comes then has been seen.</param>
    void RegisterNewQuestsEvents(bool register);
}

/// <summary>What all kinds of quests need.</summary>
public sealed record QuestServices(
    IQuestsStorage storage,
    IQuestsBuilder questsBuilder,
    IRewardInfoBuilder rewardInfoBuilder,
    IRewardBuilder rewardBuilder,
    IClock clock,
    IInterpreter interpreter,
    IDoubleRewardsModel doubleRewardsModel,
    IAnalyticsTracker analyticsTracker
);

/// <summary>
/// Leads each place from one quest to the next: drawn, running, done and paid, or run out, then a wait. All of that is in the profile, so a
/// restart loses nothing.
/// </summary>
public abstract class QuestsManager(IQuestsConfig config, IQuestSelector questSelector, QuestServices services)
    : ListeningObject,
        IQuestsManager
{
    /// <summary>
    /// GetRewardText clamps the saved multiplier to 1 to 10: 0 counts as 1, and 25 as 10.
    /// </summary>
    private const int MostMultiplied = 10;

    private readonly IQuestsStorage storage = services.storage;
    private readonly IClock clock = services.clock;

    /// <summary>
    /// Null while a place waits or has nothing to offer. A paid quest remains here until its reward
    /// has been shown, although its id in the profile is already empty.
    /// </summary>
    private IQuest?[] activeQuests = [];
    private QuestInfo?[] questsInfo = [];
    /// <summary>
    /// Set where the selector found nothing. GameTimeChanged passes over such a place, so the
    /// selector isn't asked again on each tick; the next load asks it again.
    /// </summary>
    private WaitForUpdatesQuestInfo?[] updateInfo = [];
    private bool registerNewQuestsEvents = true;
    private SecondHand secondHand;

    public event Action<IQuestsManager, int>? OnQuestCompleted;
    public event Action<IQuestsManager, int>? OnQuestChanged;

    public abstract int activeQuestsTotal { get; }
    public int pendingEventsTotal => Enumerable.Range(0, activeQuests.Length).Count(HasPendingEventForQuest);

    /// <summary>The name under which the profile saves this kind of quest.</summary>
    protected abstract string questsType { get; }
    /// <summary>
    /// Seconds from one exchange to the next. The lasting kinds return int.MaxValue, but their
    /// reject time is int.MaxValue as well, so RejectQuest stops before it would add the two and
    /// overflow.
    /// </summary>
    protected abstract int rejectCooldown { get; }
    /// <summary>
    /// Seconds from the end of a quest until the next may be drawn; with 0 the next clock event
    /// that is handled can draw it.
    /// </summary>
    protected abstract int GetRenewCooldownFor(int slotNo);
    protected abstract void InitializeRejectTime(IClock clock, IQuestsStorage storage);

    /// <param name="index">The quest's place in its list.</param>
    /// <param name="done">How much of the quest the player has done.</param>
    protected virtual bool IsStillPossible(IQuestsConfig quests, int index, int done) => true;

    /// <summary>
    /// One moment counts for the whole kind, so an exchange in one place blocks the exchange in the
    /// others, too.
    /// </summary>
    private bool letRejectQuests => clock.gameTime >= storage.GetQuestRejectTime(questsType);

    /// <summary>Loads the quests from the profile. To be called once, before anything else.</summary>
    public void LoadActiveQuests()
    {
        // Must come before the places are loaded, because ActivateQuest asks CanReject, which
        // reads this time.
        InitializeRejectTime(clock, storage);
        activeQuests = new IQuest?[activeQuestsTotal];
        questsInfo = new QuestInfo?[activeQuestsTotal];
        updateInfo = new WaitForUpdatesQuestInfo?[activeQuestsTotal];
        for (int slot = 0; slot < activeQuests.Length; slot++)
            LoadQuest(slot);
        // The clock is heard only after each place has been loaded, since GameTimeChanged relies
        // on the entries in questsInfo. The call after it makes the first check without waiting
        // for a tick.
        Listen(() => clock.OnGameTimeChanged += GameTimeChanged, () => clock.OnGameTimeChanged -= GameTimeChanged);
        GameTimeChanged(clock.gameTime);
    }

    /// <summary>
    /// updateInfo goes first, because questsInfo may still hold the previous quest when there is
    /// nothing more to offer.
    /// </summary>
    public IQuestInfo GetQuestInfo(int slotNo) => (IQuestInfo?)updateInfo[slotNo] ?? questsInfo[slotNo]!;

    public void ApplyQuestReward(int slotNo, IApplyRewardEffectParametersProvider? applyEffectsConfig)
    {
        // A second request while the paid reward is still being shown ends here, as the id in the
        // profile is empty by then.
        if (activeQuests[slotNo] is not { completed: true } quest || IsTaken(slotNo))
            return;
        services.doubleRewardsModel.DoubleRewards(quest.reward, Placement.Quest, reward =>
        {
            // Without flying currencies the callback for the end of the display comes before that for the payment.
            bool isPaid = false,
                isShown = false;
            // The first callback reports the payment, the second the end of the display. Whichever
            // comes last calls GoOn, so the place moves on once, and only after both.
            reward.Apply(
                applyEffectsConfig,
                ignoreLimits: false,
                fully =>
                {
                    // Pay has to run before GoOn, which reads the start time or the pending reward
                    // that Pay has written.
                    Pay(slotNo, quest, reward, fully);
                    isPaid = true;
                    if (isShown)
                        GoOn(slotNo, fully);
                },
                fully =>
                {
                    isShown = true;
                    if (isPaid)
                        GoOn(slotNo, fully);
                }
            );
        });
    }

    /// <summary>
    /// Builds the rewards again, so that a changed rewardMultiplier reaches quests that are already
    /// in their places. The rest of a partly paid reward keeps its amount.
    /// </summary>
    public void UpdateQuestsReward()
    {
        for (int slot = 0; slot < activeQuests.Length; slot++)
            UpdateQuestReward(slot);
    }

    public void RejectQuest(int slotNo)
    {
        if (activeQuests[slotNo] is not { } quest || !CanReject(slotNo))
            return;
        Track("QuestRejected", quest);
        quest.Finish();
        quest.Release();
        // With a cooldown of 3600, an exchange at 10000 allows the next one at 13600. The time is
        // written before the next call, which switches the exchange off for the other places.
        storage.SetQuestRejectTime(questsType, clock.gameTime + rejectCooldown);
        UpdateQuestsRenewStatus();
        // Has to come before the draw: ActivateQuest would otherwise give the new quest the old
        // deadline and the old unpaid reward.
        ForgetTerms(slotNo);
        SelectQuestFor(slotNo);
    }

    public void RegisterNewQuestsEvents(bool register)
    {
        // Marks what is on the board now as seen; the field below decides the same for quests that
        // are drawn later.
        if (!register)
            for (int slot = 0; slot < activeQuests.Length; slot++)
                storage.SetQuestInfoWatched(questsType, slot, true);
        registerNewQuestsEvents = register;
    }

    protected override void Released()
    {
        foreach (IQuest? quest in activeQuests)
        {
            if (quest is null)
                continue;
            quest.OnCompleted -= QuestCompleted;
            quest.OnProgressChanged -= QuestProgressChanged;
            quest.Release();
        }
    }

    /// <summary>
    /// Ends in one of three ways: the saved quest goes on, another is drawn, or the place waits. A
    /// new profile has no id and the start time 0, so it draws at once.
    /// </summary>
    private void LoadQuest(int slot)
    {
        string id = storage.GetActiveQuest(questsType, slot);
        int start = storage.GetQuestStartTime(questsType, slot);
        if (id.Length > 0)
        {
            int index = config.GetQuestIndex(id);
            if (index >= 0)
                ActivateQuest(slot, index);
            // The progress is known only once the quest has been activated, so the check comes
            // after that. A completed quest is left alone, so that its reward can still be taken.
            if (activeQuests[slot] is { completed: false } running && !IsStillPossible(config, index, running.progress.achievedValue))
            {
                running.Finish();
                running.Release();
                ForgetTerms(slot);
                SelectQuestFor(slot);
                return;
            }
            // Read only now, because ActivateQuest may have changed it: a quest found completed
            // has its deadline set to 0 and doesn't run out here.
            int end = storage.GetQuestEndTime(questsType, slot);
            if (end < 1 || clock.gameTime < end)
            {
                if (index < 0)
                    ReplaceForgotten(slot);
                return;
            }
            FinishQuestAt(slot, activeQuests[slot]);
            // FinishQuestAt counts the wait from now, but the quest ended at its deadline. With an
            // end of 1000 and a wait of 600, a load at 1300 waits until 1600, not 1900; a load at
            // 1700 draws at once.
            start = end + GetRenewCooldownFor(slot);
            storage.SetQuestStartTime(questsType, slot, start);
        }
        if (clock.gameTime < start)
            WaitForQuestStart(slot);
        else
            SelectQuestFor(slot);
    }

    /// <summary>Draws another quest for one that the game no longer has. It must be done by the same time.</summary>
    private void ReplaceForgotten(int slot)
    {
        storage.SetQuestPendingReward(questsType, slot, "");
        SelectQuestFor(slot);
    }

    /// <summary>Clears the unpaid reward and the deadline of the old quest, so that the next one doesn't take them over.</summary>
    private void ForgetTerms(int slot)
    {
        storage.SetQuestEndTime(questsType, slot, 0);
        storage.SetQuestPendingReward(questsType, slot, "");
    }

    private void SelectQuestFor(int slot)
    {
        if (questSelector.SelectQuest(slot) is not { } id)
        {
            activeQuests[slot] = null;
            updateInfo[slot] = new(services.interpreter);
            OnQuestChanged?.Invoke(this, slot);
            return;
        }
        // Written before ActivateQuest raises OnQuestChanged, so that a listener that reads
        // pendingEventsTotal gets the right number.
        storage.SetQuestInfoWatched(questsType, slot, !registerNewQuestsEvents);
        ActivateQuest(slot, config.GetQuestIndex(id));
        IQuest quest = activeQuests[slot]!;
        // Tracked here and not in ActivateQuest, so a quest restored after a restart isn't
        // reported as started again.
        Track("QuestStarted", quest, ("achievedValue", quest.progress.achievedValue), ("goalValue", quest.progress.goalValue));
    }

    private void ActivateQuest(int slot, int index)
    {
        (string rewardText, int multiplier) = GetRewardText(slot, index);
        IQuest quest = services
            .questsBuilder.WithId(config.GetId(index))
            .WithTitleId(config.GetTitleId(index))
            .WithDescriptionId(config.GetDescriptionId(index))
            .WithTaskType(config.GetTaskType(index))
            .WithTaskJson(config.GetTaskJson(index))
            .WithRewardJson(rewardText, multiplier)
            .WithDuration(config.GetDuration(index))
            .Build();
        activeQuests[slot] = quest;
        quest.Start();
        // CanReject below takes an empty id for a paid quest, so the id must be saved before the
        // info is built.
        storage.SetActiveQuest(questsType, slot, quest.id);
        // A saved deadline wins over the duration. A quest of 3600 seconds drawn at 10000 ends at
        // 13600; after a restart at 12000 it still does, with 1600 left.
        int end = storage.GetQuestEndTime(questsType, slot);
        // A quest that was completed during a battle is noticed only now. It counts as done in time.
        if (quest.completed)
            end = 0;
        else if (end == 0 && quest.duration >= 1)
            end = clock.gameTime + quest.duration;
        storage.SetQuestEndTime(questsType, slot, end);
        // The handlers are added after Start, so a quest that is already completed by then shows
        // it through its info and not through OnQuestCompleted.
        quest.OnCompleted += QuestCompleted;
        quest.OnProgressChanged += QuestProgressChanged;
        updateInfo[slot] = null;
        questsInfo[slot] = new(
            quest.title,
            quest.description,
            services.rewardInfoBuilder.BuildFor(quest.reward, RewardInfoPurpose.Quests),
            quest.progress,
            quest.completed,
            end >= 1 ? new CountDownTimerText(end - clock.gameTime) : null,
            CanReject(slot)
        );
        OnQuestChanged?.Invoke(this, slot);
    }

    private void WaitForQuestStart(int slot)
    {
        activeQuests[slot] = null;
        // The start time must already be in the profile; FinishQuestAt writes it.
        questsInfo[slot] = new(new CountDownTimerText(storage.GetQuestStartTime(questsType, slot) - clock.gameTime));
        // Resets the filter in GameTimeChanged, so that a second it has already handled doesn't
        // hold back the check of this place.
        secondHand = default;
        OnQuestChanged?.Invoke(this, slot);
    }

    private void GameTimeChanged(int time)
    {
        if (!secondHand.MovesTo(time))
            return;
        for (int slot = 0; slot < activeQuests.Length; slot++)
            if (activeQuests[slot] is null && updateInfo[slot] is null)
                UpdateWaitingQuestAt(slot, time);
        // Completed quests are left out: their reward waits without a deadline.
        for (int slot = 0; slot < activeQuests.Length; slot++)
            if (activeQuests[slot] is { completed: false } quest)
                UpdateQuestDuration(slot, quest, time);
        // Repeated as time passes, because the end of the reject cooldown raises no event of its
        // own.
        UpdateQuestsRenewStatus();
    }

    private void UpdateWaitingQuestAt(int slot, int time)
    {
        int start = storage.GetQuestStartTime(questsType, slot);
        if (time < start)
            questsInfo[slot]!.timeToUpdate!.timeLeft = start - time;
        else
            SelectQuestFor(slot);
    }

    private void UpdateQuestDuration(int slot, IQuest quest, int time)
    {
        int end = storage.GetQuestEndTime(questsType, slot);
        if (end <= 0)
            return;
        // The deadline itself is already too late: with an end of 1000 the quest still runs at 999
        // and is over at 1000.
        if (time < end)
        {
            if (questsInfo[slot]!.duration is { } left)
                left.timeLeft = end - time;
            return;
        }
        Track("QuestFinished", quest);
        FinishQuestAt(slot, quest);
        WaitForQuestStart(slot);
    }

    private void QuestProgressChanged(IQuest quest) => questsInfo[SlotOf(quest)]!.progress = quest.progress;

    private void QuestCompleted(IQuest quest)
    {
        int slot = SlotOf(quest);
        questsInfo[slot]!.letTakeReward = true;
        questsInfo[slot]!.duration = null;
        // Without this, a restart after the old deadline could take the quest for one that ran
        // out, and its reward would be lost.
        storage.SetQuestEndTime(questsType, slot, 0);
        OnQuestCompleted?.Invoke(this, slot);
        Track("QuestCompleted", quest);
    }

    /// <summary>Pays the reward. The profile is changed in the same step, so that nobody is paid twice.</summary>
    private void Pay(int slot, IQuest quest, IReward reward, bool fully)
    {
        Track(fully ? "QuestRewardAppliedFull" : "QuestRewardAppliedPart", quest);
        if (fully)
        {
            // Empties the saved id, which makes IsTaken true and so stops both a second payment
            // and an exchange.
            FinishQuestAt(slot, quest);
            UpdateQuestsRenewStatus();
        }
        else
            storage.SetQuestPendingReward(questsType, slot, services.rewardBuilder.Serialize(reward));
    }

    private void GoOn(int slot, bool fully)
    {
        // After a partial payment the quest stays, and its info now shows the rest that Pay has
        // saved.
        if (fully)
            WaitForQuestStart(slot);
        else
            UpdateQuestReward(slot);
    }

    private int SlotOf(IQuest quest) => Array.IndexOf(activeQuests, quest);

    /// <summary>The quest stays in its place until all has been shown.</summary>
    private void FinishQuestAt(int slot, IQuest? quest)
    {
        quest?.Finish();
        quest?.Release();
        storage.SetActiveQuest(questsType, slot, "");
        storage.SetQuestStartTime(questsType, slot, clock.gameTime + GetRenewCooldownFor(slot));
        storage.SetQuestEndTime(questsType, slot, 0);
        storage.SetQuestInfoWatched(questsType, slot, true);
        storage.SetQuestPendingReward(questsType, slot, "");
    }

    private void UpdateQuestReward(int slot)
    {
        // Does nothing for a place without a quest, or when the quest's id is no longer in the
        // list.
        if (activeQuests[slot] is not { } quest || config.GetQuestIndex(quest.id) is not (>= 0 and int index))
            return;
        (string rewardText, int multiplier) = GetRewardText(slot, index);
        quest.reward = services.rewardBuilder.BuildFrom([rewardText]);
        quest.reward.Multiply(multiplier);
        questsInfo[slot]!.reward = services.rewardInfoBuilder.BuildFor(quest.reward, RewardInfoPurpose.Quests);
        OnQuestChanged?.Invoke(this, slot);
    }

    /// <summary>The reward's text and its multiplier. What is left from an earlier payment has been multiplied already.</summary>
    private (string Text, int Multiplier) GetRewardText(int slot, int index) =>
        storage.GetQuestPendingReward(questsType, slot) is { Length: > 0 } pending
            ? (pending, 1)
            : (config.GetRewardsJson(index), Math.Clamp(storage.rewardMultiplier, 1, MostMultiplied));

    private void UpdateQuestsRenewStatus()
    {
        for (int slot = 0; slot < activeQuests.Length; slot++)
            if (activeQuests[slot] is not null)
                questsInfo[slot]!.letRenew = CanReject(slot);
    }

    // A paid quest, which is still seen, can't be exchanged: the next one would be lost.
    private bool CanReject(int slot) => letRejectQuests && activeQuests[slot] is not null && !IsTaken(slot);

    private bool IsTaken(int slot) => storage.GetActiveQuest(questsType, slot).Length == 0;

    /// <summary>
    /// A completed quest counts until it is paid, even if it has been seen; a running one counts
    /// only while unseen.
    /// </summary>
    private bool HasPendingEventForQuest(int slot) =>
        activeQuests[slot] is { } quest && !IsTaken(slot) && (quest.completed || !storage.IsQuestInfoWatched(questsType, slot));

    private void Track(string name, IQuest quest, params ReadOnlySpan<(string Name, object Value)> more)
    {
        Dictionary<string, object> arguments = new() { ["questType"] = questsType, ["questId"] = quest.id };
        foreach ((string key, object value) in more)
            arguments[key] = value;
        services.analyticsTracker.TrackEvent(name, arguments);
    }
}
