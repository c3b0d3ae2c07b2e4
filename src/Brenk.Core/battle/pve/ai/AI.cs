namespace Brenk;

/// <summary>Lets an entity be about the first thing in its list that applies. What it was about has no precedence.</summary>
public sealed class AI : ICom, IAI
{
    IState[] mStates = [];
    AIKind? mKind;

    /// <summary>What it is about, if anything.</summary>
    public IState? CurState { get; private set; }

    public void Init(AIKind kind)
    {
        mKind = kind;
        mStates = kind.States;
        CurState = null;
    }

    public void Update(AttributeEntity attributeBase, BattleDatas datas)
    {
        mKind?.EachFrame(attributeBase);
        Check(attributeBase, datas);
        CurState?.Execute(attributeBase, datas);
    }

    void Check(AttributeEntity attributeBase, BattleDatas datas)
    {
        foreach (var state in mStates)
        {
            var applies = state.Check(attributeBase, datas);

            // The scripts may have cleared the battle meanwhile.
            if (attributeBase.IsDestory)
                return;
            if (!applies)
                continue;

            if (state == CurState)
                return;

            CurState?.Exit(attributeBase, datas);
            CurState = state;
            state.Enter(attributeBase, datas);
            return;
        }

        // Nothing took over, so nothing is ended either.
        CurState = null;
    }

    public void ClearState() => CurState = null;

    protected override void OnDispose()
    {
        mKind = null;
        mStates = [];
        CurState = null;
    }
}
