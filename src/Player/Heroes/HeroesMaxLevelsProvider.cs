using Viruzurive.Player.City;

namespace Viruzurive.Player.Heroes;

public interface IHeroesMaxLevelsProvider
{
    /// <summary>How high a hero may rise now. His statue in the city says it.</summary>
    int GetHeroMaxLevel(string heroId);
}

public sealed class HeroesMaxLevelsProvider(IHeroesRepository heroesRepository, ICityBuildingsStateStorage? buildingsStorage, IHeroLevelsConfig levelsConfig, IClock? clock)
    : ObjectUnderProfiler, IHeroesMaxLevelsProvider
{
    public int GetHeroMaxLevel(string heroId)
    {
        if (heroesRepository.GetHeroBy(heroId) is not { } hero) return 0;
        if (hero.skinOfHero.Length > 0)
        {
            heroId = hero.skinOfHero;   // coats have no lists of their own
            if (heroesRepository.GetHeroBy(heroId) is not { } master) return 0;
            hero = master;
        }
        return hero.statueName.Length == 0 || buildingsStorage is null ? levelsConfig.GetHeroMaxLevel(heroId, 0)
            : levelsConfig.GetHeroMaxLevel(hero.id, GetGrade(hero.statueName, buildingsStorage));
    }

    // The city completes what has been built meanwhile only when the player is there.
    private int GetGrade(string statue, ICityBuildingsStateStorage buildings) =>
        buildings.GetGradeFor(statue) is < int.MaxValue and var grade && buildings.GetInConstruction(statue) && buildings.GetConstructionEnd(statue) <= clock?.gameTime
            ? grade + 1 : buildings.GetGradeFor(statue);
}
