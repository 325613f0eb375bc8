/*
 * Covers the life of objects in a world: creation, frames, destruction, parents, rectangles and
 * scene changes. Objects made here join the world that the test class holds, and most changes show
 * only once that world has stepped. Probes write each call they receive into a shared list, so the
 * order of the calls can be compared as a whole.
 */
using System.Reflection;
using Viruzurive.Engine.Frames;
using Assembly = Viruzurive.Engine.Objects.Assembly;

namespace Viruzurive.Tests.Engine.Objects;

public sealed class SceneObjectTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> heard = [];

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_template_is_put_together_before_its_parts_are_created_from_the_top_down()
    {
        SceneObject top = Assembly.Run(() =>
        {
            SceneObject parent = new("parent");
            // The child's probe is added before the parent's, yet the parent must be created
            // first. The list is handed over after Add, so creation has to wait until the template
            // is complete, or the first calls would go unheard.
            new SceneObject("child", parent.transform).Add<Probe>().Heard = heard;
            parent.Add<Probe>().Heard = heard;
            return parent;
        });
        Assert.Equal(["parent created", "parent enabled", "child created", "child enabled"], heard);

        heard.Clear();
        world.Step(.02f);
        Assert.Equal(
            ["parent first frame", "child first frame", "parent frame", "child frame", "parent late frame", "child late frame"],
            heard
        );

        heard.Clear();
        // Destroying only marks the object: it still lives through the whole next frame and is
        // taken away after the late part, parent before child.
        top.Destroy();
        world.Step(.02f);
        Assert.Equal(
            [
                "parent frame",
                "child frame",
                "parent late frame",
                "child late frame",
                "parent disabled",
                "parent destroyed",
                "child disabled",
                "child destroyed",
            ],
            heard
        );
        Assert.False(top.Exists());
    }

    [Fact]
    public void Every_component_takes_its_values_before_it_belongs_to_an_object()
    {
        List<string> refusing = [];
        foreach (Type type in typeof(Component).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract))
        foreach (
            PropertyInfo property in type.GetProperties()
                .Where(property => property.SetMethod is { IsPublic: true } && !NeedsLayout(property))
        )
            try
            {
                // The component stands alone here, without an object. Reflection wraps whatever a
                // setter throws, so the cause must be looked for inside: only an
                // InvalidOperationException counts as a refusal.
                property.SetValue(Activator.CreateInstance(type), Another(property.PropertyType));
            }
            catch (TargetInvocationException refused) when (refused.InnerException is InvalidOperationException reason)
            {
                refusing.Add($"{type.Name}.{property.Name}: {reason.Message}");
            }
            catch (TargetInvocationException)
            {
                // The property needs another component, without which its value has no meaning.
            }
        // The refusals are gathered first, so that one run names all of them.
        Assert.Empty(refusing);

        // A list's scroll position is a share of its content's size, so it can't be set before the layout.
        static bool NeedsLayout(PropertyInfo property) => property.Name.EndsWith("ormalizedPosition", StringComparison.Ordinal);

        // Gives a value that differs from zero, null or false for the common types, as a setter
        // may return early when nothing changes. Other value types get their default and other
        // classes null.
        static object? Another(Type type) =>
            type == typeof(string) ? "another"
            : type == typeof(int) ? 7
            : type == typeof(float) ? .7f
            : type == typeof(Vector2) ? new Vector2(7)
            : type == typeof(Vector4) ? new Vector4(.7f)
            : type == typeof(bool) ? true
            : type.IsValueType ? Activator.CreateInstance(type)
            : null;
    }

    [Fact]
    public void A_new_parent_keeps_the_place_in_the_world_unless_told_otherwise()
    {
        Transform parent = new SceneObject("parent").transform;
        (parent.localPosition, parent.localScale, parent.localRotation) = (new(10, 0, 0), new(2, 2, 1), 90);
        Transform child = new SceneObject("child").transform;
        child.localPosition = new(4, 6, 1);

        child.SetParent(parent);
        Assert.Equal(4, child.position.X, 4);
        Assert.Equal(6, child.position.Y, 4);
        // To keep its size under a parent of scale 2, the child's own scale must have been halved.
        Assert.Equal(1, child.lossyScale.X, 4);

        child.SetParent(null);
        child.SetParent(parent, keepWorldPlace: false);
        // Now (4, 6) counts as a place within the parent: doubled it is (8, 12), turned by 90
        // degrees (-12, 8), and moved by 10 it ends at x = -2.
        Assert.Equal(10 - 2 * 6, child.position.X, 3);
    }

    [Fact]
    public void A_rectangle_follows_its_parents_edges()
    {
        RectTransform screen = new SceneObject("screen", rectangle: true).rectangle;
        (screen.pivot, screen.sizeDelta) = (Vector2.Zero, new(1000, 600));
        RectTransform bar = new SceneObject("bar", screen, rectangle: true).rectangle;
        (bar.anchorMin, bar.anchorMax, bar.pivot) = (new(0, 1), new(1, 1), new(.5f, 1));
        (bar.offsetMin, bar.offsetMax) = (new(20, -50), new(-20, -10));

        Span<Vector2> corners = stackalloc Vector2[4];
        bar.GetWorldCorners(corners);
        // The anchors tie the bar to the upper edge over the full width, so the offsets count from
        // there: 0 + 20 and 600 - 50. Corner 0 is the lower left and corner 2 the upper right one.
        Assert.Equal(new Vector2(20, 550), corners[0]);
        Assert.Equal(new Vector2(980, 590), corners[2]);

        screen.sizeDelta = new(500, 300);
        bar.GetWorldCorners(corners);
        Assert.Equal(new Vector2(20, 250), corners[0]);
        Assert.Equal(new Vector2(480, 290), corners[2]);

        bar.position = new(100, 100, 0);
        Assert.Equal(new Vector3(100, 100, 0), bar.position);
        // The position is that of the pivot, the middle of the upper edge. The bar is 40 high and
        // now reaches from 60 to 100, so 99 lies within and 101 above it.
        Assert.True(bar.Contains(new(100, 99)));
        Assert.False(bar.Contains(new(100, 101)));
    }

    [Fact]
    public void A_scene_change_takes_all_but_those_that_are_marked_to_survive()
    {
        SceneObject staying = new("runner");
        world.scenes.SurviveLoads(staying);
        SceneObject leaving = new("splash");
        world.scenes.Register("City", () =>
        {
            new SceneObject("town").tag = "CityMarker";
            return new object[] { .5f };
        });
        SceneLoading loading = world.scenes.LoadOverFrames("City");
        // Asking for a scene removes nothing yet; the change happens during the steps below.
        Assert.True(leaving.Exists());
        for (int i = 0; i < 3; i++)
            world.Step(.02f);

        Assert.True(loading.ended);
        Assert.False(leaving.Exists());
        // The survivor keeps its place before what the new scene adds.
        Assert.Equal(["runner", "town"], world.scenes.topObjects.Select(top => top.name));
        Assert.Equal("town", world.scenes.FindWithTag("CityMarker")?.name);
    }

    [Fact]
    public void Quiet_frames_make_no_garbage()
    {
        for (int i = 0; i < 50; i++)
            new SceneObject("object").Add<Probe>();
        // These steps take the first frames and any growth of lists out of the measurement.
        for (int i = 0; i < 50; i++)
            world.Step(.02f);
        Assert.Equal(
            0,
            Garbage.Of(() =>
            {
                for (int i = 0; i < 300; i++)
                    world.Step(.02f);
            })
        );
    }
}
