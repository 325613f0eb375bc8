/*
 * Hands over the language window by callback, with null allowed.
 */
namespace Viruzurive.PlayerView.Profile.Languages;

public interface ILanguagesViewLoader
{
    void LoadView(Action<ILanguagesView?> loadedCallback);
}
