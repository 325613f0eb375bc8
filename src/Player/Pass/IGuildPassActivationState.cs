/*
 * Tells whether the guild pass is activated, with separate events for activation and deactivation
 * that carry no arguments.
 */
namespace Viruzurive.Player.Pass;

public delegate void GuildPassDeactivatedDelegate();

public delegate void GuildPassActivatedDelegate();

public interface IGuildPassActivationState
{
    event GuildPassActivatedDelegate OnGuildPassActivated;
    event GuildPassDeactivatedDelegate OnGuildPassDeactivated;

    bool guildPassActivated { get; }
}
