namespace Viruzurive.Game.Metagame.Events.BattlePass;

public interface IBattlePassStorage
{
    bool guildPassActivated { get; set; }
    int guildPassActivationSeason { get; set; }

    /// <summary>What a season that has ended still owes the player.</summary>
    string pendingRewards { get; set; }
}
