namespace Viruzurive.Core.Services;

/// <summary>What a service belongs to. Leaving a regime releases all that belongs to it.</summary>
public enum GameData
{
    /// <summary>Lives for the whole run.</summary>
    Permanent = 0,

    /// <summary>The profile, the configurations, and what follows from them.</summary>
    Common = 1,

    /// <summary>Shared by the city and war mode.</summary>
    Metagame = 2,
    CityBuilder = 3,
    Warmode = 4,
    Battle = 5,
    Comics = 6,
}
