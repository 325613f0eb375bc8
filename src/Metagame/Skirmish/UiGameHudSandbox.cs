using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleScene;

namespace Viruzurive.Metagame.Skirmish;

/// <summary>A battle in a scene that has no game around it, for whoever tries something out.</summary>
public sealed class UiGameHudSandbox(BattleInjection injection)
{
    /// <param name="starts">Whether the battle begins. Otherwise the heroes stand in their places and nobody acts.</param>
    public IEnumerator Load(LevelConfig config, bool starts = true)
    {
        injection.Initialize(new GameServicesProvider());
        yield return SceneManager.Running.NewGame(config, new(), save: null);
        if (starts)
            injection.StartGame();
    }
}
