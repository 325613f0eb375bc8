using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Tokens;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Sounds;
using Viruzurive.BattleView.Texts;
using Viruzurive.Common.Chance;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Tokens;

/// <summary>A token on its cell. It is faint while the active unit can't reach it, and leaps up when somebody takes it.</summary>
public sealed class TokenView : ComponentUnderProfiler
{
    private const float TRANSPARENT = .4f;
    private const float NOT_TRANSPARENT = 1;
    private const float TOKEN_FADE_TIME = .2f;
    private const float TOKEN_COLLECT_TIME = 2 / 3f;
    private const float Scale = 70;

    private const float Hover = 24;
    private const int SortingToken = 4;

    /// <summary>The opacity of a token that is seen through whatever stands before it.</summary>
    private const float Shine = .85f;
    private const int BeforeAll = 6;

    /// <summary>
    /// So many fades after the last thing has gone, a token stops shining through. A fighter who breathes hides it in every breath: it would
    /// flash all the time.
    /// </summary>
    private const float FadesUntilFree = 9;

    /// <summary>The folder of the templates that tokens name for themselves.</summary>
    public const string Templates = "MapArt/Tokens/Prefabs/";

    private Animator _animtor = null!;
    private float alpha;
    private float _fadeAlphaEndValue;
    private bool _disableFade;
    private float shine = 1;
    private int orderBefore;
    private float fadesSinceHidden;

    /// <summary>The token's pictures, if its template has its own ones.</summary>
    public IReadOnlyList<SpriteRenderer> sprites { get; set; } = [];

    public GroundView groundView { get; set; } = null!;
    public int id { get; private set; }

    /// <summary>The properties of the token, which say what it gives.</summary>
    public TokenProperties properties { get; private set; } = null!;
    public IntVector2 pos { get; set; }

    /// <summary>The place of the token's cell in the drawing order, even while the token shines through something.</summary>
    public int sortingOrder { get; private set; }

    /// <summary>Whether somebody speaks of the token. It looks as if it could be taken then, and nothing hides it.</summary>
    public bool isPointedAt
    {
        get;
        set
        {
            field = value;
            Show(alpha);
        }
    }

    /// <summary>The middle of the token's picture.</summary>
    public Vector2 middle => new(transform.position.X, transform.position.Y + Hover);

    public void Init(Token token, GroundView groundView)
    {
        // The values are copied, because the rules reuse the token object once it is gone.
        (id, properties, this.groundView) = (token.id, token.tokenProperties, groundView);
        if (sprites.Count == 0)
        {
            sprites = [Show(TokenClips.Shadow, "token/shadow"), Show(TokenClips.Picture, properties.image)];
            sceneObject.Add<Animator>().clips = TokenClips.All;
        }
        _animtor = Get<Animator>();
        _animtor.Play(TokenClips.Start, phase: SharedRandomGenerator.self.Get(0f, 1f));
        SetAlpha(0);
        FadeTo(TRANSPARENT);
    }

    public void SetPos(IntVector2 pos)
    {
        this.pos = pos;
        if (groundView.GetCellView(pos) is not { } cellView)
            return;
        transform.localScale = new(Scale);
        transform.position = cellView.tokenRoot.transform.position;
        cellView.ApplyStaticObjectSortingIndex();
    }

    public void SetAlpha(float alpha)
    {
        _fadeAlphaEndValue = alpha;
        Show(alpha);
    }

    public void FadeTo(float alpha)
    {
        if (_disableFade || alpha == _fadeAlphaEndValue)
            return;
        _fadeAlphaEndValue = alpha;
        world.tweens.Kill(this);
        world.tweens.To(() => this.alpha, Show, alpha, TOKEN_FADE_TIME).For(this);
    }

    public void UpdateTransparency(bool collectable) => FadeTo(collectable ? NOT_TRANSPARENT : TRANSPARENT);

    public void ApplySortingIndex(int index)
    {
        sortingOrder = index;
        for (int i = 0; i < sprites.Count; i++)
            sprites[i].sortingOrder = index + SortingToken + i;
        if (orderBefore > 0)
            sprites[^1].sortingOrder = orderBefore;
    }

    /// <summary>Lets the token shine through whatever stands before it. Called in every frame.</summary>
    /// <param name="before">The drawing order of the thing that hides the token; 0 when nothing does.</param>
    /// <param name="step">The largest change of the opacity in this frame.</param>
    public void ShineThrough(int before, float step)
    {
        if (_disableFade)
            return;
        if (isPointedAt)
            before = GroundView.OverUnitsSortingIndex;
        fadesSinceHidden = before > 0 ? 0 : fadesSinceHidden + step;
        if (before > 0)
            before += BeforeAll;
        else if (fadesSinceHidden < FadesUntilFree)
            before = orderBefore;
        if (before != orderBefore)
        {
            // The token was not shining through anything until now, so it begins to fade in.
            if (orderBefore == 0)
                shine = 0;
            orderBefore = before;
            ApplySortingIndex(sortingOrder);
        }
        float next = Math.Clamp(before > 0 ? Shine : 1, shine - step, shine + step);
        if (next == shine)
            return;
        shine = next;
        Show(alpha);
    }

    /// <summary>Shows how a unit takes the token.</summary>
    /// <param name="showTeam1TokenAnimation">Whether elements gained by the player's side fly to their counters.</param>
    /// <param name="onApply">Called once, when the gain may appear in the counter.</param>
    public void Collect(Unit player, bool showTeam1TokenAnimation, Action onApply)
    {
        PlayAudioSfx();
        bool isAwaited = showTeam1TokenAnimation && player.team.isPlayers;
        if (!isAwaited)
            onApply();
        FlyResources(player, showTeam1TokenAnimation, isAwaited ? onApply : null);
        if (groundView.GetUnitById(player) is { } taker && groundView.GetCellView(pos) is { } cellView)
            GameService.ParticleManager.Play(taker, cellView, TokenClips.Sparks, manuallyDestroy: false);
        Remove();
    }

    /// <summary>Removes the token from its cell.</summary>
    public void Remove() => StartRoutine(Leave());

    public void PlayAudioSfx()
    {
        if (properties.resources.Count > 0)
            GameService.AudioPlayer.PlaySound(properties.resources is [{ } only] ? SoundOf(only.type) : NameAudioHelper.ResourcesGetAll);
    }

    private static string SoundOf(TokenTypeEnum type) =>
        type switch
        {
            TokenTypeEnum.healthPoints => NameAudioHelper.ResourcesGetHealth,
            TokenTypeEnum.movePoints => NameAudioHelper.ResourcesGetMove,
            TokenTypeEnum.firePoints => NameAudioHelper.ResourcesGetFire,
            TokenTypeEnum.airPoints => NameAudioHelper.ResourcesGetAir,
            TokenTypeEnum.earthPoints => NameAudioHelper.ResourcesGetEarth,
            _ => NameAudioHelper.ResourcesGetWater,
        };

    private void FlyResources(Unit player, bool showTeam1TokenAnimation, Action? onApply)
    {
        Transform place = groundView.GetCellView(pos)?.particleCenter ?? transform;
        foreach (TokenEntry entry in properties.resources)
        {
            if (entry.type != TokenTypeEnum.healthPoints)
            {
                DropTextView flying = DropTextTemplates.CreateView(groundView.scene);
                flying.showTeam1TokenAnimation = showTeam1TokenAnimation;
                flying.StartResourceAnimation(player, entry, properties.resources.Count > 1, place, onApply);
                groundView.GetUnitById(player)?.dropText.Add(flying);
            }
            else
                onApply?.Invoke();
            // Only the first animation carries the callback, so that it is called once.
            onApply = null;
        }
        onApply?.Invoke();
    }

    private IEnumerator Leave()
    {
        world.tweens.Kill(this);
        _disableFade = true;
        _animtor.Play(TokenClips.Hide);
        yield return Wait.Seconds(TOKEN_COLLECT_TIME);
        groundView.RemoveTokenById(id);
    }

    private void Show(float alpha)
    {
        this.alpha = alpha;
        if (isPointedAt)
            alpha = NOT_TRANSPARENT;
        for (int i = 0; i < sprites.Count; i++)
            sprites[i].alpha = alpha * shine;
    }

    private SpriteRenderer Show(string name, string picture)
    {
        SpriteRenderer renderer = new SceneObject(name, transform).Add<SpriteRenderer>();
        (renderer.sprite, renderer.sortingLayer) = (groundView.resources.pictures.Get(picture), BattleLayers.Ground);
        return renderer;
    }
}
