/*
 * Shows a story and reports its end, passing itself to the handlers.
 */
namespace Viruzurive.Game.Metagame.Messages.Comics;

/// <summary>Shows a story.</summary>
public interface IComicsController
{
    event Action<IComicsController> OnComicsFinished;

    void Show(bool closable);
}
