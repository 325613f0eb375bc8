namespace Viruzurive.Game.BattleScene;

/// <summary>The battle that runs, for whoever has to end it from outside. It is found in the section of the battle's services.</summary>
public interface IBattleLeaving
{
    /// <summary>The battle's set-up then says where the player goes on.</summary>
    void LeaveBattle();
}
