/*
 * Measures the city's level against goalLevel. Progress and completion are read from the provider
 * at each call; the started flag is the only state that changes here. The constructor subscribes
 * only while the goal is still ahead, so a task that is complete from the outset raises no events
 * and its owner has to read completed.
 */
using System.Globalization;
using Viruzurive.Player.City;

namespace Viruzurive.Player.Quests.Tasks;

/// <summary>Shows the city's level as it is, not how much it has grown.</summary>
public sealed class AchieveCityLevelTask : ObjectUnderProfiler, ITask
{
    private readonly int goalLevel;
    private readonly ICityLevelProvider cityLevelProvider;

    public event Action? OnCompleted;
    public event Action? OnProgressChanged;

    public AchieveCityLevelTask(string id, string title, string description, int goalLevel, ICityLevelProvider cityLevelProvider)
    {
        string goal = goalLevel.ToString(CultureInfo.InvariantCulture);
        (this.id, this.title, this.description) = (id, title.Replace("{level}", goal), description.Replace("{level}", goal));
        (this.goalLevel, this.cityLevelProvider) = (goalLevel, cityLevelProvider);
        if (!completed)
            cityLevelProvider.OnCityLevelChanged += LevelChanged;
    }

    public string id { get; }
    public string title { get; }
    public string description { get; }
    /// <summary>
    /// Capped at the goal: level 12 against a goal of 10 shows 10 of 10.
    /// </summary>
    public ITaskProgress progress => new TaskProgress(Math.Min(cityLevelProvider.currentCityLevel, goalLevel), goalLevel);
    public bool completed => cityLevelProvider.currentCityLevel >= goalLevel;
    public bool started { get; private set; }

    public void Start() => started = true;

    public void Finish() => started = false;

    public void Release() => cityLevelProvider.OnCityLevelChanged -= LevelChanged;

    private void LevelChanged(int level)
    {
        OnProgressChanged?.Invoke();
        if (level < goalLevel)
            return;
        // Unsubscribes before listeners are told, so that a further level can't complete the task
        // twice.
        Release();
        OnCompleted?.Invoke();
    }
}
