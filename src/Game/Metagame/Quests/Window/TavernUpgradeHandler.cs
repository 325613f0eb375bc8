using Viruzurive.Game.Metagame.City;
using Viruzurive.Game.Metagame.City.Buildings;

namespace Viruzurive.Game.Metagame.Quests.Window;

/// <summary>Explains over the quests, once, what a larger tavern is good for.</summary>
public sealed class TavernUpgradeHandler : ListeningObject
{
    private readonly IQuestsStorage questsStorage;
    private readonly IWidgetsStatusProvider widgetsStatusProvider;
    private readonly IMessageDialog messageDialog;

    public TavernUpgradeHandler(IQuestsStorage questsStorage, ICityBuildingStructure buildingStructure, IWidgetsStatusProvider widgetsStatusProvider, IMessageDialog messageDialog)
    {
        (this.questsStorage, this.widgetsStatusProvider, this.messageDialog) = (questsStorage, widgetsStatusProvider, messageDialog);
        Listen(() => buildingStructure.OnBuildingUpgradeFinished += Remember, () => buildingStructure.OnBuildingUpgradeFinished -= Remember);
        Listen(() => widgetsStatusProvider.OnWidgetFullyOpened += TryShow, () => widgetsStatusProvider.OnWidgetFullyOpened -= TryShow);
    }

    private void Remember(ICityBuilding building)
    {
        if (building.action != CityBuilderAction.Quest || building.currentGradeLevel < 2) return;
        questsStorage.tavernInfoWatched = false;
        TryShow(null);
    }

    private void TryShow(IWidget? opened)
    {
        if (questsStorage.tavernInfoWatched || widgetsStatusProvider.topWidget is not QuestsDialog) return;
        messageDialog.ShowMessageId("default/ID_TAVERN_UPGRADE_DESCRIPTION", null);
        questsStorage.tavernInfoWatched = true;
    }
}
