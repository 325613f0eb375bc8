using Viruzurive.Player.Duels;

namespace Viruzurive.PlayerView.Profile.Offline;

/// <summary>There are no other players offline: it never becomes active.</summary>
public sealed class OfflineModePvpMode : ObjectUnderProfiler, IPvpMode
{
    public event Action OnActivated
    {
        add { }
        remove { }
    }

    public void Activate() { }
}
