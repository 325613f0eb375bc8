namespace Viruzurive.Game.Platform.Online;

/// <summary>The services that know the player by an account without a name.</summary>
public interface IOnlineServices
{
    bool isSignedIn { get; }
    Task Initialize();
    Task SignInAnonymously();
}
