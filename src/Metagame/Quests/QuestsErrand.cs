/*
 * Counts the pending quest events of several quest lists for the town. A change in a list or in
 * the houses only tells that the amount may differ.
 */
using Viruzurive.Player.City;
using Viruzurive.Player.Quests;

namespace Viruzurive.Metagame.Quests;

/// <summary>Reminds the player in town of the quests that want his attention.</summary>
public sealed class QuestsErrand : TownErrand
{
    private readonly ICityBuildingStructure houses;
    private readonly IQuestsManager[] lists;

    public QuestsErrand(ICityBuildingStructure houses, params IQuestsManager[] lists)
    {
        (this.houses, this.lists) = (houses, lists);
        ListenTo(houses);
        foreach (IQuestsManager list in lists)
        {
            Listen(() => list.OnQuestChanged += QuestChanged, () => list.OnQuestChanged -= QuestChanged);
            Listen(() => list.OnQuestCompleted += QuestChanged, () => list.OnQuestCompleted -= QuestChanged);
        }
    }

    /// <summary>
    /// Summed afresh at each reading, so no count is kept that could grow stale. Without the
    /// quests' house it is 0, whatever the lists hold.
    /// </summary>
    public override int amount => houses.Offers(CityBuilderAction.Quest) ? lists.Sum(static list => list.pendingEventsTotal) : 0;

    private void QuestChanged(IQuestsManager list, int slotNo) => TellChange();
}
