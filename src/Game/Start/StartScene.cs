/*
 * Sets up the two objects the game starts from, beside the main camera. Build makes the splash
 * first, because GameRunner is given it as its logos. The splash has a camera of its own, whose
 * size UnitsView keeps in step with the view.
 */
using Viruzurive.Art.Windows;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Platform;

namespace Viruzurive.Game.Start;

/// <summary>The objects that stand when the game begins: the logo, and the one that runs the game from then on.</summary>
internal static class StartScene
{
    public const string Name = "Start";

    private const string Logos = "Metagame/Sprites/Logos/";

    private static readonly Vector4 Ground = new(.165f, .106f, .18f, 1);

    public static IEnumerable Build(Machine machine, GamePlatform platform)
    {
        GameScenes.AddMainCamera();
        Splash splash = AddSplash(machine.world, platform);
        new SceneObject("GameRunner").Add(
            new GameRunner
            {
                platform = platform,
                screen = machine.screen,
                logos = splash,
            }
        );
        // This makes the method an iterator: none of the code above runs until the caller steps
        // through the result.
        yield break;
    }

    private static Splash AddSplash(World world, GamePlatform platform)
    {
        SceneObject top = new("Splash");
        SceneObject eye = new("Camera", top.transform);
        // The higher depth draws this camera after those with a lower one.
        eye.Add(new Camera { backgroundColor = Ground, depth = 1 });
        eye.Add<UnitsView>();
        SpriteRenderer logo = top.Add(new SpriteRenderer { sprite = world.resources.Load<Sprite>(Logos + "studio") });
        return top.Add(
            new Splash
            {
                spriteRenderer = logo,
                gameLogo = world.resources.Load<Sprite>(Logos + "game"),
                ads = platform.ads,
            }
        );
    }

    /// <summary>Lets a camera see pictures of the interface as large as windows show them.</summary>
    private sealed class UnitsView : Component
    {
        protected override void Created() => Fit();

        /// <summary>
        /// Fitted again in each frame, so that a changed window size is followed.
        /// </summary>
        protected override void LateFrame() => Fit();

        /// <summary>
        /// An orthographic size is half the visible height: a view 1080 high at a scale of 2 gives
        /// 1080 / 2 / 2 = 270.
        /// </summary>
        private void Fit() =>
            Get<Camera>().orthographicSize = world.view.height / WindowParts.ScaleFor(world.view.width, world.view.height) / 2;
    }
}
