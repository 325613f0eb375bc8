/*
 * Lets others read and follow whether the guild pass is active, without a way to set it.
 */
namespace Viruzurive.Game.Metagame.Events.BattlePass;

public interface IGuildPassActivationState
{
    event GuildPassActivatedDelegate OnGuildPassActivated;
    event GuildPassDeactivatedDelegate OnGuildPassDeactivated;

    bool guildPassActivated { get; }
}
