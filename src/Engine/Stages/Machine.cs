using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Text;

namespace Viruzurive.Engine.Stages;

/// <summary>A world on a screen: takes the player's input in, steps the world, shows its picture.</summary>
public sealed class Machine : IDisposable
{
    private readonly WorldRenderer renderer;
    private readonly CanvasRenderer canvases;
    private bool closeAsked;

    /// <param name="screen">The screen. It is closed with this machine.</param>
    public Machine(Screen screen)
    {
        this.screen = screen;
        world = new(screen.input);
        batch = new(screen);
        Lazy<TextPainter> texts = new(() => new(batch, world.fonts));
        renderer = new(world, batch, texts);
        canvases = new(world, batch, texts);
        world.view.Resize(screen.width, screen.height);
        world.view.dpi = screen.dpi;
        world.clipboard = new SystemClipboard(screen);
        world.hooks.OnDraw += canvases.Prepare;
        world.hooks.OnDraw += renderer.Draw;
        world.hooks.OnDraw += canvases.Draw;
    }

    public World world { get; }
    public Screen screen { get; }
    public Batch batch { get; }
    public PlayerInput input => screen.input;

    /// <summary>Whether the player, the system or the game itself wants the game to end.</summary>
    public bool isCloseAsked => closeAsked || world.isQuitAsked;

    /// <param name="draws">Whether the picture is drawn; otherwise the world goes on unseen, as while it loads.</param>
    public void Step(float seconds, bool draws = true)
    {
        screen.TakeInput();
        FollowWindow();
        world.view.Pass(seconds);
        world.Step(seconds, draws);
        if (!draws)
            return;
        batch.Flush();
        screen.Show();
    }

    /// <summary>Paints the picture anew without any time passing: a window's picture is gone once it has been shown.</summary>
    public void Draw()
    {
        world.hooks.RunDraw();
        batch.Flush();
    }

    /// <summary>Frees memory that nobody needs any more. This takes a part of a frame.</summary>
    /// <param name="isElsewhere">Whether the game has just gone somewhere else, and runs on other code than before.</param>
    public void Tidy(bool isElsewhere)
    {
        if (isElsewhere)
        {
            canvases.Release();
            renderer.ReleaseFading();
            batch.textures.FreeDropped();
        }
        screen.Tidy(isElsewhere);
    }

    public void Dispose()
    {
        world.Dispose();
        canvases.Release();
        renderer.Release();
        screen.Dispose();
    }

    private void FollowWindow()
    {
        foreach (ref readonly InputRecord record in input.records)
            switch (record.Kind)
            {
                case InputKind.Resized:
                    world.view.Resize((int)record.Amount.X, (int)record.Amount.Y);
                    break;
                case InputKind.CloseAsked:
                    closeAsked = true;
                    break;
                case InputKind.FocusLost or InputKind.Minimised:
                    Pause(true);
                    break;
                case InputKind.FocusGained or InputKind.Restored:
                    Pause(false);
                    break;
            }
    }

    private void Pause(bool now)
    {
        if (world.isPaused != now)
            world.PauseApplication(now);
    }
}
