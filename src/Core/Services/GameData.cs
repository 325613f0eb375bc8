namespace Viruzurive.Core.Services;

/// <summary>The sections to which services belong. Leaving a regime releases all services of its sections.</summary>
public enum GameData
{
    /// <summary>Services that live for the whole run of the game.</summary>
    Permanent = 0,

    /// <summary>The profile, the configurations, and what follows from them.</summary>
    Common = 1,

    /// <summary>Services that the city and war mode share.</summary>
    Metagame = 2,
    CityBuilder = 3,
    Warmode = 4,
    Battle = 5,
    Comics = 6,
}
