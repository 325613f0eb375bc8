/*
 * Draws one fixed picture that exercises the batch, with six samples in three columns and two
 * rows. Build prepares the atlas, fonts, meshes, fire texture and off-screen targets once, and the
 * OnDraw hook then uses them for each frame. A frame first fills the fading group and, when
 * needed, the cover, and only then begins the batch and draws the samples and captions. The local
 * methods share the batch, so a blend or flame set on it stays in force until it is set back.
 */
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Windows;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>All basic kinds of drawing: stretched parts, shapes, a cover with holes, groups that fade, fire and letters.</summary>
public sealed class DrawingPage : GalleryPage
{
    private const float Ground = .62f;

    public override string name => "drawing";

    public override void Build(Stage stage)
    {
        Batch batch = stage.machine.batch;
        SpriteAtlas parts = new(batch.textures, static () => Baker.Bake("windows", WindowParts.All, 1), smooth: false);
        Fonts fonts = new(ContentFolder.Find());
        TextPainter texts = new(batch, fonts);
        TextStyle caption = new(Face.Title, 26, Tint.Parse("#FFF3D6"))
        {
            Halo = Tint.Parse("#2A1B2E"),
            HaloWidth = 2,
            Drop = 1.6f,
        };
        // Three captions go to each row, 410 apart: the first three at y 660, the others at 310.
        // For i = 4 the area starts at x = 30 + 1 * 410 = 440 and y = 310.
        TextBlock[] captions =
        [
            .. new[] { "Stretched", "Turned", "Faded as one", "Holes", "Shapes", "Fire" }.Select(
                (text, i) =>
                    new TextBlock(fonts, caption)
                    {
                        text = text,
                        align = new(.5f, .5f),
                        area = new(30 + i % 3 * 410, i < 3 ? 660 : 310, 400, 40),
                    }
            ),
        ];
        Texture fire = batch.textures.Create(FirePattern.Draw(), smooth: true, repeats: true);
        FadingGroups groups = new(batch);
        Layer cover = new(batch);
        Mesh disc = Mesh.Disc(1, .02f),
            leaf = new([new(new(0, 0), Tint.White), new(new(30, 60), Tint.White), new(new(60, 0), Tint.White.Faded(0))]);

        stage.world.hooks.OnDraw += () =>
        {
            // The window of 320 by 230 at (880, 400) leaves a margin of 20 on each side of the
            // group's area. It is drawn whole here and faded only in faded.Draw, so overlapping
            // parts don't shine through one another.
            groups.Begin();
            FadingGroup faded = groups.Add(new(860, 380, 360, 270));
            Window(Matrix3x2.CreateTranslation(880, 400));
            groups.End();
            // The cover keeps its painting between frames and is painted again only when it asks
            // for it. This has to happen before batch.Begin, as the painting goes to the cover's
            // own target.
            if (cover.needsPaint)
                PaintCover();

            batch.Begin(new Vector4(Ground, Ground * 1.1f, Ground * .8f, 1));
            Window(Matrix3x2.CreateTranslation(60, 400));
            Window(Matrix3x2.CreateScale(.8f) * Matrix3x2.CreateRotation(.15f) * Matrix3x2.CreateTranslation(520, 390));
            faded.Draw(batch, Tint.White.Faded(.5f));
            Window(Matrix3x2.CreateTranslation(60, 40));
            cover.Draw(Look.Plain);
            // Leaves stand 20 to a row in ten rows. Leaf 25 is at x = 470 + 5 * 17 = 555 and y =
            // 60 + 1 * 22 = 82.
            for (int i = 0; i < 200; i++)
                batch.Draw(
                    leaf,
                    Matrix3x2.CreateScale(.6f)
                        * Matrix3x2.CreateRotation(i * .35f)
                        * Matrix3x2.CreateTranslation(470 + i % 20 * 17, 60 + i / 20 * 22),
                    new Vector4(.3f + i % 7 * .1f, .6f, .2f + i % 3 * .2f, .8f)
                );
            // The flame applies to what the batch draws until it is set to null, so without that
            // reset the captions would burn too. Its origin is the corner of the window drawn
            // next.
            batch.flame = new(fire, Speed: .4f, Intensity: 1.5f, (float)stage.world.time.now) { Origin = new(880, 40), Scale = 1.5f };
            Window(Matrix3x2.CreateTranslation(880, 40));
            batch.flame = null;
            foreach (TextBlock text in captions)
                texts.Draw(text, Matrix3x2.Identity, Look.Plain);
        };

        void Window(in Matrix3x2 place)
        {
            Part("window/frame", new(0, 0, 320, 230), place);
            Part("window/well", new(44, 84, 232, 84), place);
            Part("button/main", new(90, 30, 140, 48), place);
        }

        void Part(string part, Rectangle box, in Matrix3x2 place)
        {
            Sprite sprite = parts.Get(part);
            batch.Draw(sprite.texture, sprite.picture, box, place, Look.Plain);
        }

        void PaintCover()
        {
            // Holes are cut by drawing shapes with Blend.Erase over the dark fill; their white
            // only says how much is erased. The second hole lies exactly over the button: the
            // window is at (60, 40) and the button at (90, 30) in it, which gives (150, 70). The
            // blend must return to Normal before anything else is drawn.
            cover.Begin(Tint.None);
            batch.Fill(new(40, 20, 370, 280), Tint.Parse("#2A1B2ED0"));
            batch.blend = Blend.Erase;
            batch.Draw(disc, Matrix3x2.CreateScale(60) * Matrix3x2.CreateTranslation(130, 200), Tint.White);
            batch.Fill(new(150, 70, 140, 48), Tint.White);
            batch.blend = Blend.Normal;
            cover.End();
        }
    }
}
