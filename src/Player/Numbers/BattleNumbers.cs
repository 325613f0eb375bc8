using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Common.Content;

namespace Viruzurive.Player.Numbers;

/// <summary>
/// The general numbers that battles use. Windows and simulations share them, so that a hero is everywhere as strong as his card says.
/// </summary>
public static class BattleNumbers
{
    public static IBattleGameConfig Read(ContentFolder content) =>
        new GeneralGameConfigLoader.GameConfig(
            StrictJson.ReadFile<GameParametersConfig>(content.PathOf(GeneralGameConfigLoader.Location + ".json"))
        );

    /// <summary>A loader for the numbers of battles in a window.</summary>
    public static IConfigLoader CreateLoader() =>
        new GeneralGameConfigLoader(
            GeneralGameConfigLoader.Location,
            new AssetsProvider(new ResourcesAssetsLoader(playMode: true)),
            remoteConfigLoader: null
        );
}
