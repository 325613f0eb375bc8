using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;
using Viruzurive.Game.Metagame.General;
using Viruzurive.Game.Start.Configs;

namespace Viruzurive.Game.BattleScene;

/// <summary>The game's own numbers, so that a fighter is as strong as his card says, on the screen and in every simulation.</summary>
public static class BattleNumbers
{
    public static IBattleGameConfig Read(ContentFolder content)
    {
        string path = new GameConfigsLocator().globalGameConfigLocation.path + ".json";
        return new GeneralGameConfigLoader.GameConfig(StrictJson.ReadFile<GameParametersConfig>(content.PathOf(path)));
    }
}
