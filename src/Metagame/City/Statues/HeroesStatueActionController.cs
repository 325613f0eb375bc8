using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.City.Statues;

/// <summary>Tells whose statue the player has touched, how high its heroes may rise, and whether it can be raised itself.</summary>
public sealed class HeroesStatueActionController(
    IMessageDialog messageDialog,
    IInterpreter interpreter,
    ICityBuildingStructure buildingsStructure,
    IHeroesRepository heroesRepository,
    IHeroesMaxLevelsProvider heroesMaxLevelsProvider,
    IAudioPlayer audioPlayer
) : ObjectUnderProfiler, ICityBuilderActionController
{
    public CityBuilderAction action => CityBuilderAction.HeroesLevels;

    public void ShowView(string sourceName)
    {
        if (
            buildingsStructure.GetBuildingBy(sourceName) is not { } statue
            || StatueHeroes.Of(sourceName, heroesRepository, interpreter) is not { } heroes
        )
            return;
        string about = string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("default/ID_HERO_STATUE_INFO"),
                heroes.Names,
                statue.currentGradeLevel,
                heroesMaxLevelsProvider.GetHeroMaxLevel(heroes.FirstId)
            ),
            future = statue.currentGradeLevel < statue.maximumGradeLevel
                ? "default/ID_IMPROVE_HERO_STATUE"
                : "default/ID_HERO_STATUE_HAS_MAX_LEVEL";
        messageDialog.ShowMessage($"{about}<br>{interpreter.Translate(future)}", null);
        audioPlayer.PlaySound("open_herostatue_citybuilder");
    }
}

/// <summary>A statue may belong to several heroes, who rise together.</summary>
internal readonly record struct StatueHeroes(string FirstId, string Names)
{
    /// <returns>None for a statue of nobody.</returns>
    public static StatueHeroes? Of(string statueName, IHeroesRepository heroes, IInterpreter interpreter)
    {
        IHero[] shown = [.. heroes.userHeroes.Where(hero => hero.statueName == statueName)];
        return shown.Length == 0
            ? null
            : new(
                shown[0].id,
                string.Join(
                    ", ",
                    shown.Select(hero =>
                        interpreter.Translate(hero.shortNameId.Length > 0 && shown.Length > 1 ? hero.shortNameId : hero.nameId)
                    )
                )
            );
    }
}
