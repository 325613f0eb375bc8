namespace Viruzurive.Metagame.BattleSetup;

/// <summary>The kinds of battles that go on after the game was closed in their midst.</summary>
public enum BattleRegime
{
    Warmode = 0,
    Tower = 1,
    Survival = 2,
    Coliseum = 3,
    OnevsOne = 4,
    PvP = 5,
}
