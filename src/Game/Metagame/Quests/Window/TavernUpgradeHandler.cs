/*
 * Binds the general upgrade note to the quests dialog and the tavern's text, and keeps its read
 * flag in the quests storage, so the flag isn't tied to the life of this handler.
 */
using Viruzurive.Game.Metagame.City;
using Viruzurive.Game.Metagame.City.Actions;
using Viruzurive.Game.Metagame.City.Buildings;

namespace Viruzurive.Game.Metagame.Quests.Window;

public sealed class TavernUpgradeHandler(IQuestsStorage questsStorage, ICityBuildingStructure buildingStructure, IWidgetsStatusProvider widgetsStatusProvider, IMessageDialog messageDialog)
    : UpgradeNote<QuestsDialog>(CityBuilderAction.Quest, "default/ID_TAVERN_UPGRADE_DESCRIPTION", buildingStructure, widgetsStatusProvider, messageDialog)
{
    protected override bool wasRead { get => questsStorage.tavernInfoWatched; set => questsStorage.tavernInfoWatched = value; }
}
