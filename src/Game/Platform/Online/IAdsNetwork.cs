namespace Viruzurive.Game.Platform.Online;

/// <summary>Shows films that are rewarded. Whether it may learn who watches is for the player to say.</summary>
public interface IAdsNetwork
{
    bool doNotSell { set; }
    bool muted { set; }
    bool isInitialized { get; }
    void Initialize();
}
