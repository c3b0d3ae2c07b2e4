namespace Brenk;

static class LivingObjects
{
    /// <summary>Takes something out as it is; null when there is none. What was told to go while it waited is passed over.</summary>
    public static T? Take<T>(this ComObjectPools pools, string name) where T : Component, IPoolableObject
    {
        while (pools.GetObjectInPool(name) is Component waiting)
        {
            if (waiting.IsStaying() && waiting.Owner.IsStaying())
                return (T)waiting;
        }

        return null;
    }
}
