/*
 * Decides in each frame whether the display must stay on. By default it stays on until the player
 * has been idle for too long; NeverSleep suspends that check, and LetSleep resumes it with a fresh
 * count.
 */
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Screens;

namespace Viruzurive.Core.Device;

public interface IDeviceSleepLogic
{
    /// <summary>The display stays on, whatever the player does.</summary>
    void NeverSleep();

    /// <summary>The display may go dark once nobody has been there for a while.</summary>
    void LetSleep();
}

public sealed class DeviceSleepLogic : Component, IDeviceSleepLogic
{
    private const float IdleSeconds = 120;

    private float inputTimeout;
    private bool checkSleepLogic = true;

    public required Screen screen { get; init; }

    public static DeviceSleepLogic Create(Screen screen)
    {
        World world = World.current;
        // An existing instance keeps the screen it was made with; the argument is then ignored.
        if (world.scenes.Find<DeviceSleepLogic>() is { } existing)
            return existing;
        SceneObject persistent = new("Sleep logic");
        world.scenes.SurviveLoads(persistent);
        return persistent.Add(new DeviceSleepLogic { screen = screen });
    }

    public void NeverSleep()
    {
        screen.staysAwake = true;
        checkSleepLogic = false;
    }

    public void LetSleep()
    {
        inputTimeout = 0;
        checkSleepLogic = true;
    }

    protected override void FirstFrame() => screen.staysAwake = true;

    protected override void Frame()
    {
        // Leaves the screen as NeverSleep set it.
        if (!checkSleepLogic)
            return;
        bool isThere = world.input.records.Length > 0;
        // Counts real time. With input every frame it stays 0; at exactly 120 seconds the display
        // is still kept on, and any input after that wakes the rule again.
        inputTimeout = isThere ? 0 : inputTimeout + world.time.realDelta;
        screen.staysAwake = inputTimeout <= IdleSeconds;
    }
}
