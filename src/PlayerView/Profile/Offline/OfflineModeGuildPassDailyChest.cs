using Viruzurive.Player.Pass;

namespace Viruzurive.PlayerView.Profile.Offline;

/// <summary>The guild pass's daily chest, which doesn't exist offline: it is never shown.</summary>
public sealed class OfflineModeGuildPassDailyChest : ObjectUnderProfiler, IGuildPassDailyChest
{
    public event GuildPassDailyChestActivatedDelegate OnActivated
    {
        add { }
        remove { }
    }

    public event GuildPassDailyChestUnlockedDelegate OnUnlocked
    {
        add { }
        remove { }
    }

    public bool visibleToUser => false;

    public void ValidateOpenAvailable(GuildPassDailyChestOpenValidationPassedDelegate? validationPassedCallback) { }

    public int GetOpenTime() => -1;
}
