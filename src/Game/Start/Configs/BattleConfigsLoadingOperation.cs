using Viruzurive.Game.Metagame.Tutorial.Config;
using Viruzurive.Game.Metagame.General;
using Viruzurive.Game.Metagame.SpellBook;

namespace Viruzurive.Game.Start.Configs;

/// <summary>What a battle needs that is fought before there is a profile.</summary>
public sealed class BattleConfigsLoadingOperation(IGameServicesProvider servicesProvider, bool loadTutorial, float progressFactor)
    : ConfigsLoadingOperation(servicesProvider, GameData.Battle, progressFactor)
{
    /// <summary>Who fights, and with what: all regimes need that.</summary>
    internal static ConfigSource[] Fighters(GameConfigsLocator configs) =>
    [
        new("HeroCommandsConfigLoader", configs.spellsConfigLocation),
        new("HeroCommandsModsConfigLoader", configs.spellsModsConfigLocation),
        new("HeroClassConfigLoader", configs.heroesClassesConfigLocation),
        new("HeroKindredConfigLoader", configs.heroesKindredsConfigLocation),
        new("HeroKindredLevelsConfigLoader", configs.heroesKindredLevelsConfigLocation),
        new("HeroRaceConfigLoader", configs.heroesRacesConfigLocation),
        new("HeroesConfigLoader", configs.heroesConfigLocation),
        new("HeroLevelsConfigLoader", configs.heroesLevelsConfigLocation),
    ];

    internal static IEnumerable<ConfigSource> ListFor(bool loadTutorial, GameConfigsLocator configs) =>
    [
        new(typeof(GeneralGameConfigLoader), configs.globalGameConfigLocation),
        .. Fighters(configs),
        new("PostBuildActionsConfigLoader", configs.postBuildActionsConfigLocation),
        loadTutorial ? new(typeof(TutorialConfigLoader), configs.tutorialConfigLocation) : new(typeof(SpellBookConfigLoader), configs.spellBookConfigLocation),
    ];

    protected override IEnumerable<ConfigSource> GetLoadersParameters(GameConfigsLocator configsLocator, IGameServicesProvider servicesProvider) =>
        ListFor(loadTutorial, configsLocator);
}
