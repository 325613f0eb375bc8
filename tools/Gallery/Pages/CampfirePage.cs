/*
 * Builds a camera and three looping emitters, for smoke, flames and sparks, which share one soft
 * white disc drawn in memory. The recipes tint, scale and move that disc differently, so a change
 * to a layer's look belongs in its numbers, while a change to DrawPuff alters all three.
 */
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Particles;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>Particles of several kinds, one over the other.</summary>
public sealed class CampfirePage : GalleryPage
{
    public override string name => "campfire";
    public override float seconds => 3;

    public override void Build(Stage stage)
    {
        // The name asked for here must match the one that DrawPuff gives its only sprite.
        Sprite puff = new SpriteAtlas(stage.machine.batch.textures, DrawPuff).Get("puff");
        Camera camera = new SceneObject("camera").Add<Camera>();
        (camera.orthographicSize, camera.backgroundColor) = (360, new(.16f, .2f, .26f, 1));

        Burn(
            "smoke",
            new ParticleRecipe("puff")
            {
                PerSecond = 14,
                Loops = true,
                Life = (2, 3),
                Speed = (60, 90),
                Direction = (80, 110),
                Size = (.47f, .78f),
                Growth = new(.6f, 1.6f, 2.6f),
                Area = new(20, 6),
                Colours = [new(.3f, .25f, .32f, 0), new(.35f, .3f, .38f, .5f), new(.4f, .36f, .45f, 0)],
            }
        );
        Burn(
            "flames",
            new ParticleRecipe("puff")
            {
                PerSecond = 90,
                Loops = true,
                Life = (.5f, .9f),
                Speed = (90, 170),
                Direction = (80, 100),
                Size = (.4f, .78f),
                Growth = new(1, .7f, 0),
                Area = new(40, 8),
                Glows = true,
                Colours = [new(1, .45f, .1f, .5f), new(1, .3f, .05f, .35f), new(.8f, .1f, .05f, 0)],
            }
        );
        Burn(
            "sparks",
            new ParticleRecipe("puff")
            {
                PerSecond = 12,
                Loops = true,
                Life = (1, 2),
                Speed = (120, 260),
                Direction = (60, 120),
                Gravity = new(20, -40),
                Size = (.06f, .11f),
                Trail = .05f,
                Glows = true,
                Colours = [new(1, .9f, .5f, 1), new(1, .6f, .2f, 1), new(1, .4f, .1f, 0)],
            }
        );

        // The lookup handed to Play ignores its argument and returns the same puff for whatever it
        // is asked.
        void Burn(string called, ParticleRecipe recipe)
        {
            ParticleEmitter emitter = new SceneObject(called).Add<ParticleEmitter>();
            emitter.transform.localPosition = new(0, -120, 0);
            emitter.Play(recipe, _ => puff);
        }
    }

    private static unsafe Atlas DrawPuff()
    {
        const int Side = 64;
        PixelSheet sheet = new(Side, Side);
        for (int y = 0; y < Side; y++)
        for (int x = 0; x < Side; x++)
        {
            // The half pixel measures from the pixel's middle, which keeps the disc symmetric on
            // an even side. Opacity stays full up to a reach of .6 and then falls to 0 at 1: a
            // reach of .8 gives .5, stored as alpha 127. Corners lie beyond 1, where the clamp
            // keeps a negative value from spoiling the alpha byte.
            float reach = new Vector2(x - Side / 2 + .5f, y - Side / 2 + .5f).Length() / (Side / 2),
                opacity = Math.Clamp((1 - reach) * 2.5f, 0, 1);
            *(uint*)sheet.At(x, y) = 0xFFFFFF | (uint)(opacity * 255) << 24;
        }
        return new("campfire", sheet, [new("puff", new(0, 0, Side, Side), new(.5f, .5f), 1)]);
    }
}
