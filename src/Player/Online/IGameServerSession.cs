namespace Viruzurive.Player.Online;

public delegate void SessionValidationCompletedDelegate(bool success);

public interface IGameServerSession
{
    void Validate(SessionValidationCompletedDelegate completedCallback);

    /// <summary>The server still knows what the player did before.</summary>
    bool notNew { get; }
    string id { get; }
}
