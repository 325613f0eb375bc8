namespace Viruzurive.Game.BattleScene;

/// <summary>The side of the screen on which a card is shown.</summary>
public enum Alignment
{
    Left = 0,
    Center = 1,
    Right = 2,
    Top = 3,
    Bottom = 4,
}
