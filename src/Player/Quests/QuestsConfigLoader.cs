using System.Globalization;
using Viruzurive.Common.Content;
using Viruzurive.Player.Quests.Tasks;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Quests;

public sealed record QuestsParametersConfig(QuestRecord[] records);

/// <param name="id">The quest's id, under which the state of its task is kept, too.</param>
/// <param name="titleId">The complete key of the quest's title. The key of the description is complete, too.</param>
/// <param name="taskJson">What the type of task has to know, as text.</param>
/// <param name="duration">The seconds until the quest runs out; below 1 for a quest that stays.</param>
/// <param name="slotNo">The places on the board in which a daily quest can come, such as "1,3". Empty for the first place alone.</param>
public sealed record QuestRecord(
    [OwnId<Kind.Quest>] string id,
    string titleId,
    string descriptionId,
    string taskType,
    [TaskIds] string taskJson,
    [RewardText] string rewardJson,
    int duration,
    string slotNo
)
{
    /// <summary>The places in which the quest can come, counted from 0.</summary>
    public IEnumerable<int> destinationSlots =>
        slotNo.Length == 0 ? [0] : slotNo.Split(',').Select(static slot => int.Parse(slot, CultureInfo.InvariantCulture) - 1);
}

public interface IQuestsConfig
{
    int questsTotal { get; }
    string GetId(int index);
    string GetTitleId(int index);
    string GetDescriptionId(int index);
    string GetTaskType(int index);
    string GetTaskJson(int index);
    string GetRewardsJson(int index);
    int GetDuration(int index);

    /// <summary>The places in which the quest can come, counted from 0.</summary>
    IEnumerable<int> GetDestinationSlots(int index);

    /// <returns>The quest's place in the list; -1 when there is no such quest.</returns>
    int GetQuestIndex(string id);
}

public abstract class QuestsConfigLoader(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader,
    string configName
) : GameConfigLoaderBase<QuestsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(QuestsParametersConfig parameters) => new QuestsConfig(configName, [.. parameters.records]);

    protected override IEnumerable<string> ListTextKeys(QuestsParametersConfig parameters) =>
        parameters.records.SelectMany(static quest => new[] { quest.titleId, quest.descriptionId });

    public sealed class QuestsConfig(string configName, QuestRecord[] records) : BaseConfig(remoteConfigLoader: null), IQuestsConfig
    {
        public override string name => configName;
        public int questsTotal => records.Length;

        public string GetId(int index) => records[index].id;

        public string GetTitleId(int index) => records[index].titleId;

        public string GetDescriptionId(int index) => records[index].descriptionId;

        public string GetTaskType(int index) => records[index].taskType;

        public string GetTaskJson(int index) => records[index].taskJson;

        public string GetRewardsJson(int index) => records[index].rewardJson;

        public int GetDuration(int index) => records[index].duration;

        public IEnumerable<int> GetDestinationSlots(int index) => records[index].destinationSlots;

        public int GetQuestIndex(string id) => Array.FindIndex(records, quest => quest.id == id);
    }
}

public sealed class LinearQuestsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : QuestsConfigLoader(configPath, assetsProvider, remoteConfigLoader, SubsystemIdentity.LINEAR_QUESTS);

public sealed class LimitedQuestsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : QuestsConfigLoader(configPath, assetsProvider, remoteConfigLoader, SubsystemIdentity.LIMITED_QUESTS);

public sealed class DailyQuestsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : QuestsConfigLoader(configPath, assetsProvider, remoteConfigLoader, SubsystemIdentity.DAILY_QUESTS);
