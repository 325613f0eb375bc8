namespace Viruzurive.Player.Online;

public delegate void SessionValidationCompletedDelegate(bool success);

public interface IGameServerSession
{
    void Validate(SessionValidationCompletedDelegate completedCallback);

    /// <summary>Whether the server still knows the session from before.</summary>
    bool notNew { get; }
    string id { get; }
}
