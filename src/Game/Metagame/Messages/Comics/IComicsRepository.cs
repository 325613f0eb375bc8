/*
 * Finds a story by its index; callers must expect null.
 */
namespace Viruzurive.Game.Metagame.Messages.Comics;

public interface IComicsRepository
{
    IComicsStory? GetByIndex(int index);
}
