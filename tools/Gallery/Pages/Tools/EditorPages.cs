using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Canvas;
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

    public sealed override void Build(Stage stage)
    {
        string? language = Localization.table?.language;
        string folder = Directory.CreateTempSubdirectory("viruzurive-gallery-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        GamePlatform platform = new(content, folder, () => new SilentDevice(() => stage.world.time.realNow))
        {
            pictureFolder = Path.Combine(AppContext.BaseDirectory, "pictures"),
        };
        if (language is not null)
            platform.texts.language = language;
        _ = new GameHost(stage.machine, platform);
        SceneObject canvas = new("Editor", rectangle: true);
        stage.world.scenes.SurviveLoads(canvas);
        canvas.Add(new CanvasRoot { order = 10 });
        Open(stage, canvas);
    }

    protected abstract void Open(Stage stage, SceneObject canvas);
}

public sealed class EffectEditorPage : EditorPage
{
    public override string name => "effect-editor";
    public override float seconds => 1.9f;

    protected override void Open(Stage stage, SceneObject canvas)
    {
        ParticleEditor editor = canvas.Add(new ParticleEditor { content = content });
        editor.ChangeHero(GameService.HeroManager.GetById("MOSSBACK")!);
        stage.Run(1.5f);
        editor.SelectSpell(GameService.CommandManager.GetById("MOSSBACK_COME_CLOSER"));
        editor.SelectSpellFx(GameService.CommandManager.GetById("MOSSBACK_COME_CLOSER")!.operationFxs![0]);
    }
}

public sealed class HeightEditorPage : EditorPage
{
    public override string name => "height-editor";

    protected override void Open(Stage stage, SceneObject canvas)
    {
        HeightEditor editor = canvas.Add(new HeightEditor { content = content });
        editor.Show(GameService.HeroManager.GetById("MOSSBACK")!);
        stage.Run(1.5f);
    }
}
