namespace Viruzurive.Player.Shop;

public interface IPacksProvider
{
    event Action<IPacksProvider>? OnReleased;

    /// <summary>The player has got what is in the pack. With true he can't buy it again.</summary>
    event Action<string, bool>? OnPackApplied;
}
