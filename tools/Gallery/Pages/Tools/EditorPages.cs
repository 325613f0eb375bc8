/*
 * Hosts tools that change the game's content, here one for effects and one for heights. EditorPage
 * seals Build, which makes a platform on the content folder, starts a GameHost with it and
 * prepares a canvas; then it calls Open, in which a derived page adds its tool to that canvas.
 * Open may use platform, which is null until Build has set it.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Editors;
using Viruzurive.Game.Platform;

namespace Viruzurive.Gallery.Pages.Tools;

/// <summary>A page with a tool that changes the game's content.</summary>
public abstract class EditorPage : GalleryPage
{
    /// <summary>The folder with the game's content. Tests set a copy, so that they don't change the real one.</summary>
    public ContentFolder content { get; init; } = ContentFolder.Find();

    protected GamePlatform platform { get; private set; } = null!;

    public sealed override void Build(Stage stage)
    {
        // Read before the new platform is made and handed to it afterwards, so that the tool keeps
        // the language in use. If no table is loaded, the platform keeps its own choice.
        string? language = Localization.table?.language;
        // Each build gets a new, empty folder, so files from an earlier run can't influence this
        // one.
        string folder = Directory.CreateTempSubdirectory("viruzurive-gallery-").FullName;
        platform = new(content, folder, () => new SilentDevice(() => stage.world.time.realNow))
        {
            pictureFolder = Path.Combine(AppContext.BaseDirectory, "pictures"),
        };
        ForgetAtExit(platform);
        if (language is not null)
            platform.texts.language = language;
        _ = new GameHost(stage.machine, platform);
        SceneObject canvas = new("Editor", rectangle: true);
        // SandboxPage loads the battle scene in its Open and puts its window on this canvas
        // afterwards, so the canvas must outlive that load.
        stage.world.scenes.SurviveLoads(canvas);
        canvas.Add(new CanvasRoot { order = 10 });
        Open(stage, canvas);
    }

    protected abstract void Open(Stage stage, SceneObject canvas);
}

public sealed class EffectEditorPage : EditorPage
{
    public override string name => "effect-editor";
    public override float seconds => .5f;

    protected override void Open(Stage stage, SceneObject canvas)
    {
        ParticleEditorSaveMenu saveMenu = canvas.transform.AddPlace("SaveMenu").Stretch().sceneObject.Add<ParticleEditorSaveMenu>();
        RectTransform place = canvas.transform.AddPlace("ParticleEditor").Stretch();
        Label label = place.AddText(TextStyles.TooltipText, align: Vector2.One, name: "Info");
        label.rectangle.Pin(Vector2.One, new(-8, -150), new(300, 200));
        ParticleEditor editor = place.sceneObject.Add(
            new ParticleEditor
            {
                field = new(stage.machine, platform),
                info = label.sceneObject.Add(new ParticleEditorInfo { label = label }),
                saveMenu = saveMenu,
            }
        );
        // The order goes from the whole to the part: hero, spell, then an effect of that spell.
        // The command needs at least one entry in operationFxs, because the first is taken.
        editor.ChangeHero(GameService.HeroManager.GetById("MOSSBACK")!);
        editor.SelectSpell("MOSSBACK_COME_CLOSER");
        editor.SelectSpellFx(GameService.CommandManager.GetById("MOSSBACK_COME_CLOSER")!.operationFxs![0]);
    }
}

public sealed class HeightEditorPage : EditorPage
{
    public override string name => "height-editor";

    protected override void Open(Stage stage, SceneObject canvas) =>
        canvas
            .transform.AddPlace("HeightEditor")
            .Stretch()
            .sceneObject.Add(new HeightEditor { field = new(stage.machine, platform) })
            .ChooseModel("gatewarden");
}
