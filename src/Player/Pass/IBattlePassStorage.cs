namespace Viruzurive.Player.Pass;

public interface IBattlePassStorage
{
    bool guildPassActivated { get; set; }
    int guildPassActivationSeason { get; set; }

    /// <summary>The season that all progress belongs to. 0 until there was one.</summary>
    int battlePassSeasonNo { get; set; }

    /// <summary>What seasons that have ended still owe the player.</summary>
    string pendingRewards { get; set; }

    /// <summary>The player's progress in other seasons.</summary>
    string seasonPages { get; set; }
}
