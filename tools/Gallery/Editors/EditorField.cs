/*
 * Sets up what units and effects need outside a battle: sorting layers, a camera, and services for
 * pictures and sound. The constructor builds the services, Begin switches GameService to editor
 * mode and starts them, and End takes both back. An editor calls Begin before it places units and
 * End when it is destroyed, as HeightEditor does.
 */
using Viruzurive.Art.Fields;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Platform;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Gallery.Editors;

/// <summary>An empty place where fighters and effects are seen as in a battle, without one.</summary>
public sealed class EditorField
{
    private static readonly Vector4 grass = new(.42f, .56f, .36f, 1);

    private readonly FieldServices services;

    public EditorField(Machine machine, GamePlatform platform)
    {
        content = platform.content;
        services = new(
            new(machine.world.resources, new(machine, new(platform.pictureFolder))),
            new PlaylistAudioPlayer(platform.sound, platform.preferences)
        );
        BattleLayers.AddTo(machine.world);
        services.resourceManager.pictures.Open("plain", new FieldMap(1, 1));
        camera = new SceneObject("Camera").Add(new Camera { backgroundColor = grass });
    }

    public ContentFolder content { get; }
    public Camera camera { get; }

    /// <summary>Starts the battle's services. They stay the same while the editor runs, with all changes that were made to them.</summary>
    public void Begin()
    {
        GameService.EditorMode(BattleContent.Load(content), BattleNumbers.Read(content));
        services.Start();
    }

    public void End()
    {
        services.Release();
        GameService.isEditorMode = false;
        // Get can be null here, and then there is nothing left to release.
        GameService.Get?.Release();
    }

    /// <summary>
    /// Call it only between Begin and End, as the figures come from the running GameService and not
    /// from a field's own services. The unit belongs to the caller, who destroys it, as
    /// HeightEditorScene.SetupData does.
    /// </summary>
    public static UnitAnimator Place(Transform parent, string figure, IntVector2 direction)
    {
        UnitAnimator placed = UnitLook.Create(parent, figure, GameService.ResourceManager.pictures.figures);
        placed.Init(titan: false);
        placed.SetDirection(direction);
        return placed;
    }
}
