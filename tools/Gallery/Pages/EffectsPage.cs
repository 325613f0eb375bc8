/*
 * Lays out the templates of EffectBook in a grid of 12 columns and fits the camera around it. Each
 * template gets a scene object with a Spot, whose routine creates one particle emitter for each
 * layer. Templates that loop are started once, the others again every 1.6 seconds. Sprites are
 * made 100 times smaller in units and the emitters 100 times larger, so both changes must stay in
 * step.
 */
using Viruzurive.Art.Baking;
using Viruzurive.Art.Fields;
using Viruzurive.BattleView.Effects;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Particles;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>All effects of battles side by side, again and again. Projectiles fly within their own place.</summary>
public sealed class EffectsPage : GalleryPage
{
    private const int Columns = 12;
    private const float Pixels = .42f;
    private const float HundredUnits = 100;
    private static readonly Vector2 place = new(290, 330);

    public override string name => "effects";
    public override float seconds => .3f;

    public override void Build(Stage stage)
    {
        SpriteAtlas sprites = new(stage.machine.batch.textures, static () =>
        {
            Atlas drawn = Baker.Bake("effects", FieldPictures.Effects, Pixels);
            // More pixels per unit make a picture smaller: at 100 times the value it is a
            // hundredth of its size, which the emitter's scale of 100 makes up for.
            return new(
                drawn.Name,
                drawn.Sheet,
                drawn.Pictures.Select(picture => picture with { PixelsPerUnit = picture.PixelsPerUnit * HundredUnits })
            );
        });
        // Rounds up, so that a last row that isn't full still counts: 25 effects give (25 + 11) /
        // 12 = 3 rows.
        int rows = (EffectBook.All.Count + Columns - 1) / Columns;
        Camera camera = new SceneObject("camera").Add<Camera>();
        // The size is half the visible height. The grid is 12 * 290 = 3480 wide, which at an
        // aspect of 2 needs a height of 1740; three rows need only 990, so the width decides and
        // the size is 870.
        camera.orthographicSize = MathF.Max(rows * place.Y, Columns * place.X / camera.aspect) / 2;
        camera.backgroundColor = new(.42f, .56f, .36f, 1);
        camera.transform.position = new((Columns - 1) * place.X / 2, -(rows - 1) * place.Y / 2 + 90, 0);
        // Fills the grid row by row, downwards. Index 13 gives row 1 and column 1, thus the place
        // (290, -330).
        int index = 0;
        foreach (EffectTemplate template in EffectBook.All)
        {
            (int row, int column) = Math.DivRem(index++, Columns);
            SceneObject spot = new(template.id);
            spot.transform.position = new(column * place.X, -row * place.Y, 0);
            spot.Add<Spot>().Show(template, sprites);
        }
    }

    private sealed class Spot : Component
    {
        public void Show(EffectTemplate template, SpriteAtlas sprites) => StartRoutine(Play(template, sprites));

        private IEnumerator Play(EffectTemplate template, SpriteAtlas sprites)
        {
            while (true)
            {
                for (int i = 0; i < template.layers.Length; i++)
                {
                    EffectLayer layer = template.layers[i];
                    ParticleEmitter emitter = new SceneObject("layer", transform).Add<ParticleEmitter>();
                    emitter.transform.localScale = new(HundredUnits, HundredUnits, 1);
                    emitter.transform.localPosition = new(layer.at * HundredUnits, 0);
                    emitter.sortingOrder = layer.indexModifier ?? i;
                    emitter.Play(layer.recipe, sprites.Get);
                }
                // A looping effect goes on by itself; another pass would lay a second set of
                // emitters over the first.
                if (template.loops)
                    yield break;
                yield return Wait.Seconds(1.6f);
            }
        }
    }
}
