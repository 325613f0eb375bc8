using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Game.Start;

namespace Viruzurive.Tests.Game;

/// <summary>
/// An animation clip names the objects that it moves by their paths. If such an object is renamed, it stands still, and no picture shows
/// that it should have moved.
/// </summary>
public sealed class ClipsInPlaceTests : IDisposable
{
    public ClipsInPlaceTests() => Localization.table = new TextSheets(ContentFolder.Find());

    public void Dispose() => Localization.table = null;

    [Fact]
    public void Every_clip_of_every_view_finds_what_it_animates()
    {
        using Stage stage = new(1280, 720) { draws = false };
        GalleryPages.Find("battle")!.Build(stage); // views of the field take their pictures from a battle
        List<string> faults = [];
        int clips = 0;
        foreach (IViewTemplate<Component> template in MachineExtensions.AllTemplates().All.OfType<IViewTemplate<Component>>())
            Build(template, view =>
            {
                foreach (Animator animator in view.sceneObject.FindAll<Animator>(inactiveToo: true))
                {
                    clips += animator.clips?.clips.Count ?? 0;
                    faults.AddRange(animator.FindDeadPaths().Select(path => $"{template.path}, {animator.sceneObject.path}, {path}"));
                }
            });
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.True(clips > 100, $"Only {clips} clips were found.");
    }

    // The view is put together but never woken, since most views would then ask for a running game.
    private static void Build(IViewTemplate<Component> template, Action<Component> look)
    {
        try
        {
            Assembly.Run(() =>
            {
                look(template.Instantiate());
                throw new NeverWoken();
            });
        }
        catch (NeverWoken) { }
    }

    private sealed class NeverWoken : Exception;
}
