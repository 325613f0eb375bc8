namespace Viruzurive.Game.Metagame.Profile.Server;

public interface IGameServerSession
{
    /// <summary>The server still knows what the player did before.</summary>
    bool notNew { get; }
}
