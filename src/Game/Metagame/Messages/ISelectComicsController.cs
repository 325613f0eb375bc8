/*
 * Opens the choice of comics, once a provider has loaded it.
 */
namespace Viruzurive.Game.Metagame.Messages;

public interface ISelectComicsController
{
    void Activate();
}
