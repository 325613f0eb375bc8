using Viruzurive.Core.Device;
using Viruzurive.Player.City;

namespace Viruzurive.Player.Quests;

/// <summary>Knows which quest comes next.</summary>
public interface IQuestSelector
{
    /// <returns>The id of the next quest; none when there is nothing to offer.</returns>
    string? SelectQuest(int slotNo);
}

/// <summary>Draws a quest whose type no place on the board has now, so that the types don't repeat.</summary>
public sealed class NotRepeatedQuestsSelector : ObjectUnderProfiler, IQuestSelector
{
    private const string DataId = "ACTIVE_NOT_REPEATED_QUESTS";
    private const int MostDraws = 50;

    private readonly IQuestsConfig config;
    private readonly IQuestsStorage storage;
    private readonly int slotsTotal;
    private readonly string tag;
    private readonly IRandom<int> random;
    private readonly QuestChances chances;
    private readonly List<string> activeQuestsTypes;

    public NotRepeatedQuestsSelector(
        IQuestsConfig config,
        IQuestsStorage storage,
        int slotsTotal,
        string tag,
        IRandom<int> random,
        QuestChances chances
    )
    {
        this.config = config;
        this.storage = storage;
        this.slotsTotal = slotsTotal;
        this.tag = tag;
        this.random = random;
        this.chances = chances;
        activeQuestsTypes = storage.GetQuestData(tag, DataId) is { Length: > 0 } stored ? [.. stored.Split(',')] : [];
        while (activeQuestsTypes.Count < slotsTotal)
            activeQuestsTypes.Add("");
    }

    public string SelectQuest(int slotNo)
    {
        int index = Draw(slotNo);
        activeQuestsTypes[slotNo] = config.GetTaskType(index);
        storage.SetQuestData(tag, DataId, string.Join(',', activeQuestsTypes));
        return config.GetId(index);
    }

    private int Draw(int slotNo)
    {
        for (int i = 0; i < MostDraws; i++)
        {
            int drawn = random.Range(0, config.questsTotal);
            if (
                !activeQuestsTypes.Contains(config.GetTaskType(drawn))
                && config.GetDestinationSlots(drawn).Contains(slotNo)
                && chances.IsPossible(config, drawn)
            )
                return drawn;
        }
        // When no other type is left, any quest will do that isn't in another place: the same quest twice would share its progress.
        int last = random.Range(0, config.questsTotal);
        string[] taken =
        [
            .. Enumerable.Range(0, slotsTotal).Where(slot => slot != slotNo).Select(slot => storage.GetActiveQuest(tag, slot)),
        ];
        for (int i = 0; i < config.questsTotal; i++)
            if ((last + i) % config.questsTotal is var free && !taken.Contains(config.GetId(free)) && chances.IsPossible(config, free))
                return free;
        return last;
    }
}

/// <summary>Walks through the list once, past what nobody can do any more.</summary>
public sealed class OneByOneQuestsSelector(IQuestsConfig config, IQuestsStorage storage, string tag, QuestChances chances)
    : ObjectUnderProfiler,
        IQuestSelector
{
    private const string DataId = "ONE_BY_ONE_SELECTOR";

    public string? SelectQuest(int slotNo)
    {
        int next = storage.GetQuestData(tag, DataId) is { Length: > 0 } last ? config.GetQuestIndex(last) + 1 : 0;
        while (next < config.questsTotal && !chances.IsPossible(config, next))
            next++;
        if (next >= config.questsTotal)
            return null;
        string id = config.GetId(next);
        storage.SetQuestData(tag, DataId, id);
        return id;
    }
}

/// <summary>Draws a quest that fits the city's level and that can be done.</summary>
public sealed class ByCityLevelQuestsSelector(
    IQuestsConfig config,
    ICityLevelQuestsGroupsConfig groups,
    ICityLevelProvider cityLevelProvider,
    IRandom<int> random,
    QuestChances chances
) : ObjectUnderProfiler, IQuestSelector
{
    public string? SelectQuest(int slotNo)
    {
        string[] fitting =
        [
            .. groups
                .GetQuestsForLevel(cityLevelProvider.currentCityLevel)
                .Where(id => chances.IsPossibleNow(config, config.GetQuestIndex(id))),
        ];
        return fitting.Length > 0 ? fitting[random.Range(0, fitting.Length)] : null;
    }
}
