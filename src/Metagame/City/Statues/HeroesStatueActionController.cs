/*
 * Answers a touch on a heroes' statue with one message, put together from the statue's grade and
 * the maximum levels of its heroes. The helper class below finds those heroes by the statue's name
 * and joins their names; the notification of finished upgrades uses it too, so a change there
 * alters both texts.
 */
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
        if (buildingsStructure.GetBuildingBy(sourceName) is not { } statue)
            return;
        // Makes one line for each maximum level: heroes with 20, 20 and 30 give two lines, the
        // first of which names two heroes.
        string[] about =
        [
            .. StatueHeroes
                .Of(sourceName, heroesRepository)
                .GroupBy(hero => heroesMaxLevelsProvider.GetHeroMaxLevel(hero.id))
                .Select(level =>
                    string.Format(
                        CultureInfo.InvariantCulture,
                        interpreter.Translate("default/ID_HERO_STATUE_INFO"),
                        StatueHeroes.Name([.. level], interpreter),
                        statue.currentGradeLevel,
                        level.Key
                    )
                ),
        ];
        // A statue without heroes of the player stays silent: neither message nor sound.
        if (about.Length == 0)
            return;
        string future =
            statue.currentGradeLevel < statue.maximumGradeLevel ? "default/ID_IMPROVE_HERO_STATUE" : "default/ID_HERO_STATUE_HAS_MAX_LEVEL";
        messageDialog.ShowMessage(string.Join("<br>", [.. about, interpreter.Translate(future)]), null);
        audioPlayer.PlaySound("open_herostatue_citybuilder");
    }
}

/// <summary>A statue may belong to several heroes. Most rise together, but the damned one after the other.</summary>
internal static class StatueHeroes
{
    public static IEnumerable<IHero> Of(string statueName, IHeroesRepository heroes) =>
        heroes.userHeroes.Where(hero => hero.statueName == statueName);

    /// <summary>
    /// The short name is used only if the hero has one and is named together with others; a hero
    /// alone in his group gets his full name.
    /// </summary>
    public static string Name(IHero[] heroes, IInterpreter interpreter) =>
        string.Join(
            ", ",
            heroes.Select(hero => interpreter.Translate(hero.shortNameId.Length > 0 && heroes.Length > 1 ? hero.shortNameId : hero.nameId))
        );
}
