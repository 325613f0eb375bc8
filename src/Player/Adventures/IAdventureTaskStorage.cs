namespace Viruzurive.Player.Adventures;

public interface IAdventureTaskStorage
{
    bool adventureTaskCompleted { get; set; }

    /// <summary>The id of the hero who is on the adventure; empty while nobody is.</summary>
    string participantHeroId { get; set; }
}
