/*
 * Names a story by an id and a separate id for its title.
 */
namespace Viruzurive.Game.Metagame.Messages.Comics;

public interface IComicsStory
{
    string id { get; }
    string nameId { get; }
}
