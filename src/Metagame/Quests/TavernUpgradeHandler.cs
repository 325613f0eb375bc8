/*
 * Feeds the shared UpgradeNote with the quests' action and the tavern's text, and keeps the read
 * mark in the quests storage, so that the storage and not this object remembers whether the note
 * was read.
 */
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Player.City;
using Viruzurive.Player.Quests;

namespace Viruzurive.Metagame.Quests;

public sealed class TavernUpgradeHandler(
    IQuestsStorage questsStorage,
    ICityBuildingStructure buildingStructure,
    IWidgetsStatusProvider widgetsStatusProvider,
    IMessageDialog messageDialog
)
    : UpgradeNote<QuestsDialog>(
        CityBuilderAction.Quest,
        "default/ID_TAVERN_UPGRADE_DESCRIPTION",
        buildingStructure,
        widgetsStatusProvider,
        messageDialog
    )
{
    protected override bool wasRead
    {
        get => questsStorage.tavernInfoWatched;
        set => questsStorage.tavernInfoWatched = value;
    }
}
