using System.Diagnostics;
using Viruzurive.Engine.Screens;

namespace Viruzurive.Engine.Stages;

/// <summary>Steps a machine in real time, as often as the display shows pictures and no more than 60 times a second.</summary>
public sealed class GameLoop(Machine machine)
{
    private const float MostFrames = 60;

    // A frame that lasts longer was no frame: the machine slept, or Windows was busy with moving the window. Windows counts both as time that
    // has passed, and whoever waits for an animation would give it up. How late it is now the game's clock knows.
    private const double LongestFrame = 1;

    // While something loads, seconds between two pictures: drawing them on a slow display would take half of the time.
    private const double OftenestWhileHurrying = .033,
        RarestWhileHurrying = .1,
        ShareOfDrawing = .2;

    // How long to wait before tidying memory. After a second most of what has loaded has been drawn once; the rest comes little by little,
    // so each tidying waits longer for the next.
    private const double SecondsToSettle = 1,
        TimesLonger = 4,
        MostSecondsBetweenTidying = 20;

    // The memory is tidied sooner when much has been added to it: a player who opens one window after the other, or goes from place to place,
    // would else keep what each of them needed to get ready.
    private const double SecondsBetweenLooks = .1,
        LeastSecondsBetweenTidying = .25;
    private const long Much = 185_000_000,
        MostLeftOver = 20_000_000;

    // An event that nobody ever sets: waiting for it makes a pause.
    private readonly ManualResetEventSlim never = new();
    private bool ended;
    private long last;
    private double untilLook;
    private long tidied;

    /// <summary>Tells whether something loads: frames then follow each other without a pause, and only some are drawn.</summary>
    public Func<bool> IsHurrying { get; set; } = () => false;

    public void End() => ended = true;

    public void Run()
    {
        double frame = 1 / Math.Min(MostFrames, machine.screen.refreshRate);
        last = Stopwatch.GetTimestamp();
        machine.screen.whileHeld = StepWhileHeld;
        double undrawn = 0,
            drawing = 0,
            spare = 0,
            tidyingPause = SecondsToSettle,
            untilTidying = tidyingPause;
        bool hurried = false;
        while (!ended && !machine.isCloseAsked)
        {
            double passed = Pass();
            bool hurries = IsHurrying();
            if (hurries != hurried)
            {
                // The memory is tidied before and after loading. Otherwise it would hold the old place and the new one at once, with all
                // that loading needed. The first tidying also frees what the window needed to open.
                Tidy(isElsewhere: true);
                hurried = hurries;
            }
            machine.screen.waitsForDisplay = !hurries;
            undrawn += passed;
            bool draws = !hurries || undrawn >= Math.Clamp(drawing / ShareOfDrawing, OftenestWhileHurrying, RarestWhileHurrying);
            if (draws)
                undrawn = 0;
            machine.Step((float)passed, draws);
            if (draws)
                drawing = Stopwatch.GetElapsedTime(last).TotalSeconds;
            bool hasGrown = HasGrown(passed);
            if (hurries)
            {
                if (hasGrown)
                    Tidy(isElsewhere: true);
                untilTidying = tidyingPause = SecondsToSettle;
                continue;
            }
            if ((untilTidying -= passed) <= 0 || hasGrown)
            {
                Tidy(isElsewhere: hasGrown || tidyingPause == SecondsToSettle);
                untilTidying = tidyingPause = Math.Min(tidyingPause * TimesLonger, MostSecondsBetweenTidying);
            }
            // What one pause takes too much, the next one gives back, so that the pace is even.
            double rest = frame - Stopwatch.GetElapsedTime(last).TotalSeconds + spare;
            spare = Math.Clamp(rest, -frame, 0);
            if (rest > .001)
                never.Wait(TimeSpan.FromSeconds(rest));
        }
    }

    private void StepWhileHeld()
    {
        if (!ended && !machine.isCloseAsked)
            machine.Step((float)Pass());
    }

    /// <returns>The seconds since the last frame.</returns>
    private double Pass()
    {
        long now = Stopwatch.GetTimestamp();
        double passed = Math.Min(Stopwatch.GetElapsedTime(last, now).TotalSeconds, LongestFrame);
        last = now;
        return passed;
    }

    /// <returns>Whether the game takes much more memory than after it was tidied.</returns>
    private bool HasGrown(double passed)
    {
        if ((untilLook -= passed) > 0)
            return false;
        untilLook = SecondsBetweenLooks;
        long taken = WorkingSet.bytes;
        return taken > Much && taken - MostLeftOver > tidied;
    }

    private void Tidy(bool isElsewhere)
    {
        machine.Tidy(isElsewhere);
        tidied = WorkingSet.bytes;
        untilLook = LeastSecondsBetweenTidying;
    }
}
