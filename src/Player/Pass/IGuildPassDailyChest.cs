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

    /// <returns>The seconds until the player can open the chest; -1 when there is no chest for him.</returns>
    int GetOpenTime();
}
