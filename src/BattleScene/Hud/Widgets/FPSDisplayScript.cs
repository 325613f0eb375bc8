/*
 * Counts frames until more than one second of real time has passed, then publishes the count in
 * lastFPS and in the label, and starts again from zero. Its toggle is handed on to the battle's
 * ground view.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleScene.Hud.Widgets;

/// <summary>Counts the frames of each second. A battle can be measured without its fighters.</summary>
public sealed class FPSDisplayScript : ComponentUnderProfiler
{
    private double timeA;
    private int fps;

    public required Label number { get; init; }
    public required Toggle unitsEnable { get; init; }
    public int lastFPS { get; private set; }

    protected override void Created()
    {
        timeA = world.time.realNow;
        world.scenes.SurviveLoads(sceneObject);
        // The ground view is looked up at each change, because this object outlives scene loads.
        // Without a ground view the switch does nothing.
        unitsEnable.changed += isOn => SceneManager.GroundView?.UntisEnable(isOn);
    }

    protected override void Frame()
    {
        fps++;
        if (world.time.realNow - timeA <= 1)
            return;
        (lastFPS, fps, timeA) = (fps, 0, world.time.realNow);
        number.text = lastFPS.ToString(CultureInfo.InvariantCulture);
    }
}
