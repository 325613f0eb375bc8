namespace Viruzurive.Core.Regimes;

/// <summary>The large modes of the game. It is always in one of them.</summary>
public enum GameRegime
{
    None = 0,
    Comics = 1,
    CityBuilder = 2,
    Warmode = 3,
    Battle = 4,
}
