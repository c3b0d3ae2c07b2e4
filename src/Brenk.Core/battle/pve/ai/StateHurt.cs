/*
 * Plays the flinch while ComBeAttack.HurtFrame is above zero and takes one frame off per Execute.
 */
namespace Brenk;

/// <summary>Flinches for as many frames as the hit has left.</summary>
public sealed class StateHurt() : State(new ActionGotHurt())
{
    public override bool Check(AttributeEntity attributeBase, BattleDatas datas) => attributeBase.GetComp<ComBeAttack>() is { HurtFrame: > 0 };

    public override void Execute(AttributeEntity attributeBase, BattleDatas datas)
    {
        base.Execute(attributeBase, datas);
        var attack = attributeBase.GetComp<ComBeAttack>()!;
        attack.SetHurtFrame(attack.HurtFrame - 1);
    }

    public override void Exit(AttributeEntity attributeBase, BattleDatas datas)
    {
        base.Exit(attributeBase, datas);
        // Drops the frames that are left if the state ends early, so that an old flinch is not
        // taken up again later.
        attributeBase.GetComp<ComBeAttack>()?.SetHurtFrame(0);
    }
}
