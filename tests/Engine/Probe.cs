/*
 * Writes each engine call as "name call" into a list that the test supplies, and lets the test run
 * code of its own inside a frame.
 */
namespace Viruzurive.Tests.Engine;

/// <summary>A component that writes down what the engine calls.</summary>
internal sealed class Probe : Component
{
    public List<string>? Heard;
    public Action? OnFrame;

    protected override void Created() => Hear("created");

    protected override void Enabled() => Hear("enabled");

    protected override void FirstFrame() => Hear("first frame");

    protected override void LateFrame() => Hear("late frame");

    protected override void Disabled() => Hear("disabled");

    protected override void Destroyed() => Hear("destroyed");

    protected override void Frame()
    {
        // Written before OnFrame runs, so the line stands ahead of whatever that action adds.
        Hear("frame");
        OnFrame?.Invoke();
    }

    private void Hear(string what) => Heard?.Add($"{sceneObject.name} {what}");
}
