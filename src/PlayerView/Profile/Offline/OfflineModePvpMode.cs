using Viruzurive.Player.Duels;

namespace Viruzurive.PlayerView.Profile.Offline;

/// <summary>The mode of battles against other players. It never becomes active, since there are no other players offline.</summary>
public sealed class OfflineModePvpMode : ObjectUnderProfiler, IPvpMode
{
    public event Action OnActivated
    {
        add { }
        remove { }
    }

    public void Activate() { }
}
