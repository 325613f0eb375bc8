using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.City.Statues;

/// <summary>
/// Puts a sign over a statue that has grown, if one of its heroes had reached his highest level: he can learn again. For all others there
/// is nothing to do there.
/// </summary>
public sealed class HeroStatueUpgradeFinishedNotification : ListeningObject
{
    public HeroStatueUpgradeFinishedNotification(
        ICityBuildingStructure buildingsStructure,
        IHouseNews news,
        IHeroesRepository heroesRepository,
        IHeroLevelsConfig levels
    )
    {
        Listen(
            () => buildingsStructure.OnBuildingUpgradeFinished += Announce,
            () => buildingsStructure.OnBuildingUpgradeFinished -= Announce
        );

        void Announce(ICityBuilding building)
        {
            if (
                building.action == CityBuilderAction.HeroesLevels
                && heroesRepository.unlockedUserHeroes.Any(hero =>
                    hero.statueName == building.name && hero.currentLevel >= levels.GetHeroMaxLevel(hero.id, building.currentGradeLevel - 1)
                )
            )
                news.Announce(building.name);
        }
    }
}
