namespace Viruzurive.Player.Adventures;

public enum AdventureState
{
    NotActive = 0,
    WaitingForHero = 1,
    InProgress = 2,
    Completed = 3,
}

/// <summary>How rare an adventure is. The names of these values are parts of the keys under which the device saves data.</summary>
public enum AdventureType
{
    None = 0,
    Ordinary = 1,
    Rare = 2,
    Epic = 3,
    Mythical = 4,
}

public delegate void AdventureTimeChangedDelegate(int secondsTillNextState);
public delegate void AdventureStateChangedDelegate(AdventureState newState);

/// <summary>The one adventure on which a hero can be sent.</summary>
public interface IAdventure
{
    event AdventureTimeChangedDelegate OnTimeChanged;
    event AdventureStateChangedDelegate OnStateChanged;

    AdventureState state { get; }
}
