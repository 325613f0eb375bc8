namespace Viruzurive.Player.Pass;

public delegate void GuildPassDailyChestUnlockedDelegate();

public delegate void GuildPassDailyChestActivatedDelegate();

public delegate void GuildPassDailyChestOpenValidationPassedDelegate();

public interface IGuildPassDailyChest
{
    event GuildPassDailyChestActivatedDelegate OnActivated;
    event GuildPassDailyChestUnlockedDelegate OnUnlocked;

    void ValidateOpenAvailable(GuildPassDailyChestOpenValidationPassedDelegate? validationPassedCallback);
    bool visibleToUser { get; }

    /// <returns>Seconds of the game clock.</returns>
    int GetOpenTime();
}
