using Viruzurive.Game.Metagame.Pvp;

namespace Viruzurive.Game.Metagame.Profile.Offline;

/// <summary>There are no other players offline: it never becomes active.</summary>
public sealed class OfflineModePvpMode : ObjectUnderProfiler, IPvpMode
{
    public event Action OnActivated
    {
        add { }
        remove { }
    }

    public void Activate()
    {
    }
}
