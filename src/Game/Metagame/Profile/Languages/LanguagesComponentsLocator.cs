/*
 * Holds the location of the languages widget, created once for each locator and the same on every
 * read.
 */
using Viruzurive.Common.Lifetime;
using Viruzurive.Game.Core.Assets;

namespace Viruzurive.Game.Metagame.Profile.Languages;

public sealed class LanguagesComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator viewLocation { get; } = new("Metagame/UI/Widgets/LanguagesWidget");
}
