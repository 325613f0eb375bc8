/*
 * Holds the language window's path, which LanguagesWidgetTemplate must match.
 */
namespace Viruzurive.PlayerView.Profile.Languages;

public sealed class LanguagesComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator viewLocation { get; } = new("Metagame/UI/Widgets/LanguagesWidget");
}
