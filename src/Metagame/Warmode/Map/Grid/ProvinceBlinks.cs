using Viruzurive.Engine.Frames;

namespace Viruzurive.Metagame.Warmode.Map.Grid;

/// <summary>Makes provinces blink: they change to a colour and back.</summary>
internal sealed class ProvinceBlinks(BezierProvincesGrid grid, Action<int, Vector4> colorize)
{
    private readonly Dictionary<int, BlinkAnimation> running = [];

    /// <param name="count">-1 blinks until it is stopped.</param>
    public void Show(int provinceId, int count, Action? finished)
    {
        if (running.ContainsKey(provinceId))
        {
            finished?.Invoke();
            return;
        }
        BlinkAnimation blink = running[provinceId] = new(provinceId, count, finished);
        grid.StartRoutine(Run(blink, grid.world.time));
    }

    public void Stop(int provinceId)
    {
        if (!running.TryGetValue(provinceId, out BlinkAnimation? blink))
            return;
        blink.blinksLeft = 0;
        colorize(provinceId, grid.blinkColor with { W = 0 });
    }

    private IEnumerator Run(BlinkAnimation blink, FrameTime time)
    {
        (float alpha, int direction, Vector4 color) = (0, 1, grid.blinkColor);
        while (blink.blinksLeft is > 0 or -1)
        {
            alpha += color.W * 2 / grid.blinkDuration * time.delta * direction;
            colorize(blink.provinceId, color with { W = Math.Clamp(alpha, 0, 1) });
            if (alpha >= color.W)
                direction = -1;
            else if (alpha <= 0)
            {
                direction = 1;
                if (blink.blinksLeft > 0)
                    blink.blinksLeft--;
            }
            yield return null;
        }
        running.Remove(blink.provinceId);
        blink.finished?.Invoke();
    }

    private sealed record BlinkAnimation(int provinceId, int blinksLeft, Action? finished)
    {
        public int blinksLeft { get; set; } = blinksLeft;
    }
}
