/*
 * Delivers the languages view through a callback, which must be ready for null.
 */
namespace Viruzurive.Game.Metagame.Profile.Languages;

public interface ILanguagesViewLoader
{
    void LoadView(Action<ILanguagesView?> loadedCallback);
}
