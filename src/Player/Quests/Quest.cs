/*
 * Joins a task with its reward and duration, and builds such quests from configured values.
 * QuestsBuilder gathers the values through chained calls; Build then has the factories make the
 * task, with translated texts, and the reward. The finished Quest passes calls on to its task and
 * repeats the task's events with itself as the argument. It only carries the duration and doesn't
 * count it down.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Quests.Tasks;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Quests;

/// <summary>A task with a reward, and maybe a deadline.</summary>
public interface IQuest
{
    event Action<IQuest> OnCompleted;
    event Action<IQuest> OnProgressChanged;

    string id { get; }
    string title { get; }
    string description { get; }
    ITaskProgress progress { get; }
    bool completed { get; }
    IReward reward { get; set; }

    /// <summary>Seconds from the quest's activation to its end; below 1 for a quest without an end.</summary>
    int duration { get; }
    void Start();
    void Finish();
    void Release();
}

public sealed class Quest : ObjectUnderProfiler, IQuest
{
    private readonly ITask task;

    public event Action<IQuest>? OnCompleted;
    public event Action<IQuest>? OnProgressChanged;

    public Quest(ITask task, IReward reward, int duration)
    {
        (this.task, this.reward, this.duration) = (task, reward, duration);
        // A task that is completed already isn't listened to, so such a quest raises neither
        // event, and its owner has to read completed instead.
        if (task.completed)
            return;
        task.OnCompleted += TellEnd;
        task.OnProgressChanged += TellProgress;
    }

    public string id => task.id;
    public string title => task.title;
    public string description => task.description;
    public ITaskProgress progress => task.progress;
    public bool completed => task.completed;
    public IReward reward { get; set; }
    public int duration { get; }

    public void Start() => task.Start();

    public void Finish() => task.Finish();

    public void Release() => task.Release();

    /// <summary>
    /// The handler takes itself off after the listeners have run, so a completion that the task
    /// raises later isn't told again.
    /// </summary>
    private void TellEnd()
    {
        OnCompleted?.Invoke(this);
        task.OnCompleted -= TellEnd;
    }

    /// <summary>
    /// Progress that finds the task completed is still told, and only then is the handler removed.
    /// Until that point it stays attached for the next step.
    /// </summary>
    private void TellProgress()
    {
        OnProgressChanged?.Invoke(this);
        if (task.completed)
            task.OnProgressChanged -= TellProgress;
    }
}

public interface IQuestsBuilder
{
    IQuestsBuilder WithId(string questId);
    IQuestsBuilder WithTitleId(string titleId);
    IQuestsBuilder WithDescriptionId(string descriptionId);
    IQuestsBuilder WithTaskType(string taskType);
    IQuestsBuilder WithTaskJson(string taskJson);
    IQuestsBuilder WithRewardJson(string rewardJson, int rewardMultiplier);
    IQuestsBuilder WithDuration(int duration);
    IQuest Build();
}

/// <summary>Builds quests. Values that were set are kept for the next quest.</summary>
public sealed class QuestsBuilder(
    ITasksFactory tasksFactory,
    IRewardBuilder rewardBuilder,
    IInterpreter interpreter,
    IQuestsStorage questsStorage
) : ObjectUnderProfiler, IQuestsBuilder
{
    private string questId = "",
        titleId = "",
        descriptionId = "",
        taskType = "",
        taskJson = "",
        rewardJson = "";
    /// <summary>
    /// The start values leave a reward as it is and make a quest without an end.
    /// </summary>
    private int rewardMultiplier = 1,
        duration;

    /// <summary>
    /// Here and in the methods below, the parameter hides the field of the same name, so "this." is
    /// needed for the value to reach the builder.
    /// </summary>
    public IQuestsBuilder WithId(string questId) => Set(() => this.questId = questId);

    public IQuestsBuilder WithTitleId(string titleId) => Set(() => this.titleId = titleId);

    public IQuestsBuilder WithDescriptionId(string descriptionId) => Set(() => this.descriptionId = descriptionId);

    public IQuestsBuilder WithTaskType(string taskType) => Set(() => this.taskType = taskType);

    public IQuestsBuilder WithTaskJson(string taskJson) => Set(() => this.taskJson = taskJson);

    public IQuestsBuilder WithRewardJson(string rewardJson, int rewardMultiplier) =>
        Set(() => (this.rewardJson, this.rewardMultiplier) = (rewardJson, rewardMultiplier));

    public IQuestsBuilder WithDuration(int duration) => Set(() => this.duration = duration);

    /// <summary>
    /// Nothing is reset here. After a quest with a duration of 3600, one without an end needs
    /// WithDuration(0), or it gets 3600 as well.
    /// </summary>
    public IQuest Build()
    {
        ITask task = tasksFactory.Create(
            questId,
            taskType,
            taskJson,
            interpreter.Translate(titleId),
            interpreter.Translate(descriptionId),
            questsStorage
        );
        IReward reward = rewardBuilder.BuildFrom([rewardJson]);
        // The multiplier is applied before the quest is made, so whoever reads the quest's reward
        // must not multiply it again.
        reward.Multiply(rewardMultiplier);
        return new Quest(task, reward, duration);
    }

    /// <summary>
    /// Runs the change at once and returns this same builder, which lets each setter be a single
    /// expression and the calls be chained.
    /// </summary>
    private QuestsBuilder Set(Action change)
    {
        change();
        return this;
    }
}
