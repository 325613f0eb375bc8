/*
 * Opens the game's guide, with nothing to pass or wait for.
 */
namespace Viruzurive.Game.Metagame.Messages;

public interface IGameGuide
{
    void Show();
}
