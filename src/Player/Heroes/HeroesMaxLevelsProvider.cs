using Viruzurive.Player.City;

namespace Viruzurive.Player.Heroes;

public interface IHeroesMaxLevelsProvider
{
    /// <summary>The highest level that the hero can reach now. It depends on his statue in the city.</summary>
    int GetHeroMaxLevel(string heroId);

    /// <summary>Whether the last grade of the hero's statue let him rise higher. Some statues raise one of their heroes at a time.</summary>
    bool IsRaisedByStatue(string heroId);

    /// <returns>
    /// The key of the name of the monument that has to be built before the hero can rise further; empty when none would help.
    /// </returns>
    string GetRaisingMonumentId(string heroId);
}

public sealed class HeroesMaxLevelsProvider(
    IHeroesRepository heroesRepository,
    ICityBuildingsStateStorage? buildingsStorage,
    ICityBuildingsConfig? buildingsConfig,
    IHeroLevelsConfig levelsConfig,
    IClock? clock
) : ObjectUnderProfiler, IHeroesMaxLevelsProvider
{
    public int GetHeroMaxLevel(string heroId) =>
        FindWearer(heroId) is { } hero ? levelsConfig.GetHeroMaxLevel(hero.id, GetStatueGrade(hero)) : 0;

    public bool IsRaisedByStatue(string heroId) =>
        FindWearer(heroId) is { } hero
        && GetStatueGrade(hero) is var grade
        && levelsConfig.GetHeroMaxLevel(hero.id, grade) > levelsConfig.GetHeroMaxLevel(hero.id, grade - 1);

    public string GetRaisingMonumentId(string heroId)
    {
        if (
            buildingsStorage is null
            || FindWearer(heroId) is not { statueName.Length: > 0 } hero
            || buildingsConfig?.GetCityBuildingConfigBy(hero.statueName) is not { } statue
        )
            return "";
        int reached = GetStatueGrade(hero);
        for (int grade = reached; grade >= 0 && grade < statue.maxGradeLevel; grade++)
            if (levelsConfig.GetHeroMaxLevel(hero.id, grade + 1) > levelsConfig.GetHeroMaxLevel(hero.id, reached))
                return "city/" + statue.GetGradeLevelLocalizationId(grade);
        return "";
    }

    /// <summary>Finds the hero himself when the id is that of a skin, since skins have no levels of their own.</summary>
    private IHero? FindWearer(string heroId) =>
        heroesRepository.GetHeroBy(heroId) is { skinOfHero.Length: > 0 } coat
            ? heroesRepository.GetHeroBy(coat.skinOfHero)
            : heroesRepository.GetHeroBy(heroId);

    private int GetStatueGrade(IHero hero) =>
        hero.statueName.Length == 0 || buildingsStorage is null ? 0 : GetGrade(hero.statueName, buildingsStorage);

    // A statue may be finished while the player is away from the city, and the city only completes it when he comes back.
    private int GetGrade(string statue, ICityBuildingsStateStorage buildings) =>
        buildings.GetGradeFor(statue) is < int.MaxValue and var grade
        && buildings.GetInConstruction(statue)
        && buildings.GetConstructionEnd(statue) <= clock?.gameTime
            ? grade + 1
            : buildings.GetGradeFor(statue);
}
