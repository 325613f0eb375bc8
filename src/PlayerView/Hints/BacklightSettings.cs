using Viruzurive.Player.Lessons;

namespace Viruzurive.PlayerView.Hints;

/// <summary>The settings of one element that stays bright while the screen is dark.</summary>
public interface IBacklightSettings
{
    TutorialScenarioStepBacklightParameters parameters { get; }
    IBacklightTarget target { get; }
}

public sealed record BacklightSettings(TutorialScenarioStepBacklightParameters parameters, IBacklightTarget target) : IBacklightSettings;

public interface IBacklightTarget
{
    SceneObject? Get();
}

/// <summary>Finds the element to highlight, by its name or else by its tag.</summary>
public sealed class BacklightTarget : IBacklightTarget
{
    private string targetTag = "";
    private string targetUniqName = "";
    private SceneObject? target;

    public BacklightTarget(SceneObject target)
    {
        this.target = target;
    }

    /// <param name="findTargetBeforeStep">
    /// True when the target only appears during the step: it is then looked up when it is first needed.
    /// </param>
    public BacklightTarget(string targetTag, string targetUniqName, bool findTargetBeforeStep)
    {
        (this.targetTag, this.targetUniqName) = (targetTag, targetUniqName);
        if (!findTargetBeforeStep)
            Find();
    }

    public SceneObject? Get()
    {
        if (targetTag.Length > 0 || targetUniqName.Length > 0)
            Find();
        return target.Exists() ? target : null;
    }

    private void Find()
    {
        Scenes scenes = Viruzurive.Engine.Frames.World.current.scenes;
        target = targetUniqName.Length > 0 ? scenes.FindObject(targetUniqName) : scenes.FindWithTag(targetTag);
        if (target is null)
            Log.Warning($"BacklightTarget.Find ~ there is no [{(targetUniqName.Length > 0 ? targetUniqName : targetTag)}] to be seen");
        (targetTag, targetUniqName) = ("", "");
    }
}

public interface IBacklightSettingsProvider
{
    /// <summary>The bright elements, in the order in which they are shown.</summary>
    IReadOnlyList<IBacklightSettings> Get();
}

/// <summary>The elements that a step leaves bright. Some lists are only known when the step begins.</summary>
public sealed class BacklightSettingsProvider : IBacklightSettingsProvider
{
    private readonly List<IBacklightSettings> backlightSettings = [];
    private readonly List<TutorialScenarioStepBacklightParameters> delayedBacklightConfigs = [];

    public BacklightSettingsProvider(IEnumerable<TutorialScenarioStepBacklightParameters> targets)
    {
        foreach (TutorialScenarioStepBacklightParameters target in targets)
            if (!target.multipleTargets)
                backlightSettings.Add(
                    new BacklightSettings(target, new BacklightTarget(target.targetTag, target.targetUniqName, target.findTargetBeforeStep))
                );
            else if (target.findTargetBeforeStep)
                delayedBacklightConfigs.Add(target);
            else
                AddAll(target);
    }

    public IReadOnlyList<IBacklightSettings> Get()
    {
        foreach (TutorialScenarioStepBacklightParameters target in delayedBacklightConfigs)
            AddAll(target);
        delayedBacklightConfigs.Clear();
        return backlightSettings;
    }

    private void AddAll(TutorialScenarioStepBacklightParameters target)
    {
        foreach (SceneObject found in Viruzurive.Engine.Frames.World.current.scenes.FindAllWithTag(target.targetTag))
            backlightSettings.Add(new BacklightSettings(target, new BacklightTarget(found)));
    }
}
