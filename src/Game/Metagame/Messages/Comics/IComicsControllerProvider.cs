namespace Viruzurive.Game.Metagame.Messages.Comics;

public interface IComicsControllerProvider
{
    /// <param name="OnLoaded">Gets a controller that is ready to be shown.</param>
    void LoadControllerFor(IComicsStory comicsStory, Action<IComicsController> OnLoaded);
}
