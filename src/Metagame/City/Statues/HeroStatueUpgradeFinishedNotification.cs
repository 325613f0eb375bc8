using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Statues;

/// <summary>A statue that has grown tells how high its heroes may rise now, as soon as somebody asks it.</summary>
public sealed class HeroStatueUpgradeFinishedNotification : ListeningObject
{
    public HeroStatueUpgradeFinishedNotification(ICityBuildingStructure buildingsStructure, IHouseNews news)
    {
        Listen(
            () => buildingsStructure.OnBuildingUpgradeFinished += Announce,
            () => buildingsStructure.OnBuildingUpgradeFinished -= Announce
        );

        void Announce(ICityBuilding building)
        {
            if (building.action == CityBuilderAction.HeroesLevels)
                news.Announce(building.name);
        }
    }
}
