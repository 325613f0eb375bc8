/*
 * Compares the comics config with the drawn pages and the sound table, and reports a fault for
 * each page whose picture or sound isn't found there. If either file can't be read, it stops
 * without faults or a count of its own.
 */
using Viruzurive.Art.Comics;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Sound;

namespace Viruzurive.PlayerView.Messages.Comics;

/// <summary>Checks that every page of a story has its picture, and that its sound is loaded when the story is told.</summary>
public sealed class ComicsCheck : IContentCheck
{
    private const string File = "Metagame/Comics/Config.json";

    public void Run(ContentReport report)
    {
        if (report.Read<ComicsParametersConfig>(File) is not { } comics || report.Read<SoundTable>(SoundLibrary.Table) is not { } sounds)
            return;
        // A picture's path is its sheet's name and "/page", so a sheet "intro" allows just
        // "intro/page".
        HashSet<string> heard = [.. sounds.sets["Common"], .. sounds.sets["Metagame"]],
            pictures = [.. StoryPages.Names.Select(page => page + "/page")];
        foreach (ComicsStoryParameters story in comics.stories)
            for (int i = 0; i < story.pages.Length; i++)
            {
                ComicsPageParameters page = story.pages[i];
                if (!pictures.Contains(page.spritePath))
                    report.Fault(File, $"{story.id}.pages[{i}]", $"shows '{page.spritePath}', which nobody draws.");
                // A page without a sound passes. The index in the fault counts from 0, so the
                // second page is pages[1].
                if (page.sound is { } sound && !heard.Contains(sound))
                    report.Fault(File, $"{story.id}.pages[{i}]", $"plays '{sound}', which is in neither of the sets Common and Metagame.");
            }
        report.Count("comics", comics.stories.Length);
    }
}
