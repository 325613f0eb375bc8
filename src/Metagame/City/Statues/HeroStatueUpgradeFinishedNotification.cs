using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.City.Statues;

/// <summary>
/// A statue that has grown gets a sign when one of its heroes had come as far as he could: he can learn again. Nobody else has anything to do there.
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
