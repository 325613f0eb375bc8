namespace Viruzurive.Player.City;

/// <summary>Whether the player can do something in the city yet.</summary>
public interface ICityBuilderStatusProvider
{
    event Action OnStarted;

    bool activated { get; }
}
