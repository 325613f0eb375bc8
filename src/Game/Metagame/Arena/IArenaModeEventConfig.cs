/*
 * Identifies an arena event by its id, the one thing asked of such a config.
 */
namespace Viruzurive.Game.Metagame.Arena;

public interface IArenaModeEventConfig
{
    string id { get; }
}
