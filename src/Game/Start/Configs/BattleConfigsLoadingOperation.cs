/*
 * Names the loaders for a battle before there is a profile, each paired with the place of its
 * configuration. The base class asks GetLoadersParameters for the list, which ListFor builds from
 * the general settings, the shared Fighters and a last entry that depends on loadTutorial.
 * CommonConfigsLoadingOperation uses Fighters too, so a change there reaches both lists.
 */
using Viruzurive.Metagame.Lessons.Config;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.SpellBook;

namespace Viruzurive.Game.Start.Configs;

/// <summary>Loads the configurations for a battle that is fought before there is a profile.</summary>
public sealed class BattleConfigsLoadingOperation(IGameServicesProvider servicesProvider, bool loadTutorial, float progressFactor)
    : ConfigsLoadingOperation(servicesProvider, GameData.Battle, progressFactor)
{
    /// <summary>The configurations of fighters and their equipment, which all regimes need.</summary>
    internal static ConfigSource[] Fighters(GameConfigsLocator configs) =>
        [
            new(typeof(HeroCommandsConfigLoader), configs.spellsConfigLocation),
            new(typeof(HeroCommandsModsConfigLoader), configs.spellsModsConfigLocation),
            new(typeof(HeroClassConfigLoader), configs.heroesClassesConfigLocation),
            new(typeof(HeroKindredConfigLoader), configs.heroesKindredsConfigLocation),
            new(typeof(HeroKindredLevelsConfigLoader), configs.heroesKindredLevelsConfigLocation),
            new(typeof(HeroRaceConfigLoader), configs.heroesRacesConfigLocation),
            new(typeof(HeroesConfigLoader), configs.heroesConfigLocation),
            new(typeof(HeroLevelsConfigLoader), configs.heroesLevelsConfigLocation),
        ];

    /// <summary>
    /// Gives eleven sources in either case: the general one, eight for fighters, the actions after
    /// building, and one last. That is the tutorial when loadTutorial is true and the spell book
    /// otherwise, never both, so a battle with the tutorial can't count on this list for the spell
    /// book.
    /// </summary>
    internal static IEnumerable<ConfigSource> ListFor(bool loadTutorial, GameConfigsLocator configs) =>
        [
            new(typeof(GeneralGameConfigLoader), configs.globalGameConfigLocation),
            .. Fighters(configs),
            new(typeof(PostBuildActionsConfigLoader), configs.postBuildActionsConfigLocation),
            loadTutorial
                ? new(typeof(TutorialConfigLoader), configs.tutorialConfigLocation)
                : new(typeof(SpellBookConfigLoader), configs.spellBookConfigLocation),
        ];

    /// <summary>
    /// Needs nothing from the services, unlike the common list, which reads the campaign's chapter
    /// from them.
    /// </summary>
    protected override IEnumerable<ConfigSource> GetLoadersParameters(
        GameConfigsLocator configsLocator,
        IGameServicesProvider servicesProvider
    ) => ListFor(loadTutorial, configsLocator);
}
