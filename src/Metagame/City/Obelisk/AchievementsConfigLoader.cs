/*
 * Reads the achievements from the game's configuration and offers them by index through
 * IAchievementsConfig. CreateConfig first checks every stage of every achievement and then copies
 * the raw records into settings that the rest of the game sees through interfaces. A mistake in
 * the content thus stops the loading with a ContentException that names the achievement, instead
 * of showing up when a player reaches that stage.
 */
using Viruzurive.Player.Quests.Tasks;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.City.Obelisk;

/// <summary>
/// The list is empty by default, so a configuration without achievements gives a total of 0.
/// </summary>
public sealed record AchievementsParametersConfig
{
    public AchievementParameters[] achievements { get; init; } = [];
}

/// <param name="obeliskLevel">The grade of the obelisk from which the achievement counts.</param>
/// <param name="taskType">The type of the task, as the factory of tasks names it.</param>
/// <param name="taskLevels">The achievement's stages; each counts from its own beginning.</param>
public sealed record AchievementParameters(string id, string descriptionId, int obeliskLevel, string taskType, TaskLevel[] taskLevels);

/// <param name="taskParams">The settings of the task: a record as text.</param>
public sealed record TaskLevel(string taskParams, [RewardText] string reward);

public interface IAchievementsConfig : IConfig
{
    int achievementsTotal { get; }
    IAchievementSettings GetAchievementSettings(int index);
}

public interface IAchievementSettings
{
    string id { get; }
    string descriptionId { get; }
    int obeliskLevel { get; }
    string taskType { get; }
    IAchievementTaskSettings[] tasks { get; }
}

/// <summary>
/// One stage as the Achievement uses it: parameters go to the factory of tasks, rewardConfig to the
/// builder of rewards.
/// </summary>
public interface IAchievementTaskSettings
{
    string parameters { get; }
    string rewardConfig { get; }
}

public sealed class AchievementsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<AchievementsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(AchievementsParametersConfig parameters)
    {
        foreach (AchievementParameters achievement in parameters.achievements)
        {
            // An Achievement reads its first stage's settings in its constructor and can't be
            // built without one.
            if (achievement.taskLevels.Length == 0)
                throw new ContentException($"{achievement.id} has no stage.");
            foreach (TaskLevel stage in achievement.taskLevels)
                Check(achievement, stage);
        }
        // Keeps the order of the source, since achievements are later addressed by their index.
        return new AchievementsConfig([
            .. parameters.achievements.Select(static source => new AchievementSettings(
                source.id,
                source.descriptionId,
                source.obeliskLevel,
                source.taskType,
                [.. source.taskLevels.Select(static stage => new AchievementTaskSettings(stage.taskParams, stage.reward))]
            )),
        ]);
    }

    /// <summary>
    /// Hands the keys of the descriptions to the base class; they are the ones translated when the
    /// achievements are built.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(AchievementsParametersConfig parameters) =>
        parameters.achievements.Select(static achievement => achievement.descriptionId);

    /// <summary>
    /// Builds the task's parameters just to see whether they can be read, and drops the result. An
    /// ArgumentException becomes a ContentException with the achievement's id in front; other
    /// exceptions pass through unchanged.
    /// </summary>
    private static void Check(AchievementParameters achievement, TaskLevel stage)
    {
        try
        {
            _ = new TaskParameters(achievement.taskType, stage.taskParams);
        }
        catch (ArgumentException wrong)
        {
            throw new ContentException($"{achievement.id}: {wrong.Message}");
        }
    }

    /// <summary>
    /// The index runs from 0 to achievementsTotal - 1; outside that range the array throws.
    /// </summary>
    private sealed class AchievementsConfig(IAchievementSettings[] settings) : BaseConfig(remoteConfigLoader: null), IAchievementsConfig
    {
        public int achievementsTotal => settings.Length;

        public IAchievementSettings GetAchievementSettings(int index) => settings[index];
    }

    private sealed record AchievementSettings(
        string id,
        string descriptionId,
        int obeliskLevel,
        string taskType,
        IAchievementTaskSettings[] tasks
    ) : IAchievementSettings;

    private sealed record AchievementTaskSettings(string parameters, string rewardConfig) : IAchievementTaskSettings;
}
