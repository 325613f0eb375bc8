using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Common.Content;

namespace Viruzurive.Player.Numbers;

/// <summary>The game's own numbers, so that a fighter is as strong as his card says, on the screen and in every simulation.</summary>
public static class BattleNumbers
{
    public static IBattleGameConfig Read(ContentFolder content) =>
        new GeneralGameConfigLoader.GameConfig(
            StrictJson.ReadFile<GameParametersConfig>(content.PathOf(GeneralGameConfigLoader.Location + ".json"))
        );

    /// <summary>For the screen's own ones.</summary>
    public static IConfigLoader CreateLoader() =>
        new GeneralGameConfigLoader(
            GeneralGameConfigLoader.Location,
            new AssetsProvider(new ResourcesAssetsLoader(playMode: true)),
            remoteConfigLoader: null
        );
}
