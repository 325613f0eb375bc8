/*
 * Hands the controller over through a callback, so callers must not expect it on return.
 */
namespace Viruzurive.Game.Metagame.Messages;

public interface ISelectComicsControllerProvider
{
    void LoadController(Action<ISelectComicsController> loadedCallback);
}
