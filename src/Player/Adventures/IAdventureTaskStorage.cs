namespace Viruzurive.Player.Adventures;

public interface IAdventureTaskStorage
{
    bool adventureTaskCompleted { get; set; }

    /// <summary>Empty while no hero is on the way.</summary>
    string participantHeroId { get; set; }
}
