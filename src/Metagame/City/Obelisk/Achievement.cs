/*
 * Runs one achievement through its stages, with a task and a reward built anew for each. The
 * number of the current stage is kept in the storage and read from there at every use, so writing
 * it is enough to change stage, stageCompleted and allStagesFinished. PrepareStage builds the task
 * and the reward, Start sets the task going and passes on its events, and FinishCurrentStage
 * applies the reward, whose callback MoveOn stores the next number and begins that stage. When the
 * last stage is done, its task stays in place, so the description and progress can still be read.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Quests.Tasks;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.City.Obelisk;

/// <summary>An achievement: a deed in several stages. The profile keeps the current stage.</summary>
public interface IAchievement
{
    event Action<IAchievement>? OnProgressChanged;
    event Action<IAchievement>? OnStageCompleted;

    /// <summary>Raised when a stage's reward has been taken, and has arrived.</summary>
    event Action<IAchievement>? OnStageChanged;

    string id { get; }
    string description { get; }
    ITaskProgress progress { get; }

    /// <summary>The number of the current stage, from 1. When all stages are done, it is one more than their number.</summary>
    int stage { get; }
    int totalStages { get; }
    int obeliskLevel { get; }

    /// <summary>Whether the stage is completed and its reward can be taken.</summary>
    bool stageCompleted { get; }
    bool allStagesFinished { get; }
    IRewardInfo rewardInfo { get; }
    void Start();
    bool started { get; }

    /// <summary>Gives the reward and begins the next stage. Call this only when the current one is completed.</summary>
    void FinishCurrentStage(IApplyRewardEffectParametersProvider? effectConfig);
    void Release();
}

public sealed class Achievement : ObjectUnderProfiler, IAchievement
{
    private readonly string descriptionFormat;
    private readonly string taskType;
    private readonly IAchievementTaskSettings[] tasksSettings;
    private readonly IAchievementsStorage storage;
    private readonly ITasksFactory tasksFactory;
    private readonly IRewardBuilder rewardBuilder;
    private readonly IRewardInfoBuilder rewardInfoBuilder;
    private readonly IAnalyticsTracker analyticsTracker;
    /// <summary>
    /// Set by PrepareStage, which the constructor calls, so the properties that read it work as
    /// soon as the object exists.
    /// </summary>
    private ITask stageTask = null!;
    private IReward stageReward = null!;

    public Achievement(
        string id,
        string descriptionFormat,
        int obeliskLevel,
        string taskType,
        IAchievementTaskSettings[] tasksSettings,
        IAchievementsStorage storage,
        ITasksFactory tasksFactory,
        IRewardBuilder rewardBuilder,
        IRewardInfoBuilder rewardInfoBuilder,
        IAnalyticsTracker analyticsTracker
    )
    {
        this.id = id;
        this.descriptionFormat = descriptionFormat;
        this.obeliskLevel = obeliskLevel;
        this.taskType = taskType;
        this.tasksSettings = tasksSettings;
        this.storage = storage;
        this.tasksFactory = tasksFactory;
        this.rewardBuilder = rewardBuilder;
        this.rewardInfoBuilder = rewardInfoBuilder;
        this.analyticsTracker = analyticsTracker;
        // Must stay last: it reads the storage, the settings and both builders from the fields
        // above.
        PrepareStage();
    }

    public event Action<IAchievement>? OnProgressChanged;
    public event Action<IAchievement>? OnStageCompleted;
    public event Action<IAchievement>? OnStageChanged;

    public string id { get; }
    public int obeliskLevel { get; }
    public string description => stageTask.description;
    public ITaskProgress progress => stageTask.progress;
    public int stage => storage.GetAchievementStage(id);
    public int totalStages => tasksSettings.Length;
    public bool started => stageTask.started;
    /// <summary>
    /// The test of allStagesFinished is needed because the last task is kept after its reward is
    /// taken, and may still say that it is completed.
    /// </summary>
    public bool stageCompleted => started && !allStagesFinished && stageTask.completed;
    public bool allStagesFinished => stage > totalStages;
    public IRewardInfo rewardInfo => rewardInfoBuilder.BuildFor(stageReward, RewardInfoPurpose.Achievement);

    public void Start()
    {
        // A task that is already running has been followed by PrepareStage; going on would
        // subscribe twice and report each change twice.
        if (started)
            return;
        stageTask.Start();
        Follow();
    }

    /// <summary>
    /// Stops listening first, so the paid task reports nothing more. MoveOn and the raising of
    /// OnStageChanged are separate callbacks of the reward; neither is called from here directly.
    /// </summary>
    public void FinishCurrentStage(IApplyRewardEffectParametersProvider? effectConfig)
    {
        if (allStagesFinished)
            return;
        Leave();
        stageReward.Apply(effectConfig, ignoreLimits: true, _ => MoveOn(), _ => OnStageChanged?.Invoke(this));
    }

    public void Release()
    {
        Leave();
        stageTask.Release();
    }

    private void MoveOn()
    {
        // Tracked before the storage is written, so the event carries the stage just paid: for
        // stage 2 it says 2, and then 3 is stored.
        analyticsTracker.TrackEvent("Award", new Dictionary<string, object> { ["id"] = id, ["stage"] = stage });
        storage.SetAchievementStage(id, stage + 1);
        if (allStagesFinished)
            return; // the last one stays to be read
        // The old task is finished and released before PrepareStage overwrites the field, as no
        // other reference to it is kept here.
        stageTask.Finish();
        stageTask.Release();
        PrepareStage();
        Start();
    }

    private void PrepareStage()
    {
        // Turns the stage, counted from 1, into an index and keeps it in range. With 3 stages,
        // stage 1 gives index 0, and stage 4, when all are done, gives 2, the last settings again.
        // There must be at least one stage, or Clamp throws.
        IAchievementTaskSettings settings = tasksSettings[Math.Clamp(stage, 1, totalStages) - 1];
        stageTask = tasksFactory.Create(id, taskType, settings.parameters, descriptionFormat, descriptionFormat, storage);
        stageReward = rewardBuilder.BuildFrom([settings.rewardConfig]);
        // The new task may already be started, and then Start would return early, so its events
        // are taken up here.
        if (started && !allStagesFinished)
            Follow();
    }

    private void Follow()
    {
        stageTask.OnProgressChanged += TellProgress;
        stageTask.OnCompleted += TellCompleted;
    }

    /// <summary>
    /// Removing a handler that isn't there does nothing, so this may be called for a task that was
    /// never followed.
    /// </summary>
    private void Leave()
    {
        stageTask.OnProgressChanged -= TellProgress;
        stageTask.OnCompleted -= TellCompleted;
    }

    private void TellProgress() => OnProgressChanged?.Invoke(this);

    private void TellCompleted() => OnStageCompleted?.Invoke(this);
}
