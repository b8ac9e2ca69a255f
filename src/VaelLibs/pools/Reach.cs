using System.Reflection;
using System.Reflection.Emit;

/// <summary>The place of one field in an object.</summary>
public delegate ref T Reach<T>(object target);

/// <summary>Ways to a field that is only known by reflection. They box nothing.</summary>
public static class Reach
{
    public static Reach<T> To<T>(FieldInfo field)
    {
        var method = new DynamicMethod(field.Name, typeof(T).MakeByRefType(), [typeof(object)], field.DeclaringType!, skipVisibility: true);
        var il = method.GetILGenerator();
        il.Emit(OpCodes.Ldarg_0);
        il.Emit(OpCodes.Castclass, field.DeclaringType!);
        il.Emit(OpCodes.Ldflda, field);
        il.Emit(OpCodes.Ret);
        return method.CreateDelegate<Reach<T>>();
    }
}
