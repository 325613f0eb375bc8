/*
 * Checks that SimpleMemoryProfiler counts instances by name in the section that is open when they
 * are added, and that a second profiler in the same world doesn't last.
 */
using Viruzurive.Engine.Frames;
using Viruzurive.Game.Tools.Memory;

namespace Viruzurive.Tests.Game.Tools;

public sealed class MemoryProfilerTests
{
    [Fact]
    public void It_counts_what_comes_and_goes_by_section()
    {
        using World world = new();
        // No profiler has been added yet, so the instance gets an empty key.
        Assert.Equal("", SimpleMemoryProfiler.AddObjectInstance("Hero"));
        SimpleMemoryProfiler profiler = new SceneObject("profiler").Add<SimpleMemoryProfiler>();
        SimpleMemoryProfiler.StartSection("battle");
        string first = SimpleMemoryProfiler.AddObjectInstance("Hero"),
            second = SimpleMemoryProfiler.AddObjectInstance("Hero");
        // Instances of one name in one section share a key, and a removal by it lowers their
        // common count.
        Assert.Equal(first, second);
        Assert.Equal(" Hero - 2\n", profiler.Sections[1].memoryState);
        SimpleMemoryProfiler.RemoveObjectInstance(first);
        Assert.Equal(" Hero - 1\n", profiler.Sections[1].memoryState);
        SimpleMemoryProfiler.RemoveObjectInstance(second);
        Assert.Equal("", profiler.Sections[1].memoryState);
        new SceneObject("another").Add<SimpleMemoryProfiler>();
        world.Step(.02f);
        Assert.Equal([profiler], world.scenes.FindAll<SimpleMemoryProfiler>());
    }
}
