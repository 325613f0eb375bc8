namespace Viruzurive.Player.Online;

public interface IGameServerSession
{
    /// <summary>The server still knows what the player did before.</summary>
    bool notNew { get; }
}
