namespace Viruzurive.Game.BattleScene;

/// <summary>Begins the battle that has been built.</summary>
public interface IBattleGameStarter
{
    void StartGame();
}
